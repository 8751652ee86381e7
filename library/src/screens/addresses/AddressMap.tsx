import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import positionIcon from '../../../assets/images/position/position.png';
import { api_environments } from '../../api/environments';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPlaceSearchBox } from '../../components/forms/KorPlaceSearchBox';
import { LocationSearchInput } from '../../components/forms/LocationSearchInput';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Overlay } from '../../components/Overlay';
import { t } from '../../i18n';
import { inertWhen } from '../../platform/accessibility';
import { Image } from '../../platform/Image';
import { hideKeyboard } from '../../platform/keyboard';
import { Map } from '../../platform/Map';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_16B, Wrapper } from '../../theme/text';
import type { AddressMapControls } from './useAddressMap';

/** Marks the centre of the map. */
const Pin = () => (
  <View style={styles.middle}>
    <Image source={positionIcon} style={styles.pin} />
  </View>
);

interface Props {
  map: AddressMapControls;
}

/** The full-screen map. The shopper moves it under the pin, or searches for a place. */
function FullMap({ map, onClose }: Props & { onClose: () => void }) {
  const [hasLeftSearch, setLeftSearch] = useState(false);
  /** Returns false, so that the map still receives the touch. */
  function leaveSearch() {
    hideKeyboard();
    setLeftSearch(true);
    return false;
  }
  return (
    <Overlay aria-label={t('map_view')} onClose={onClose}>
      <Wrapper>
        <KorPrimaryHeader back label={t('map_view')} onPress={onClose} />
        <View style={styles.whole}>
          <View onStartShouldSetResponderCapture={leaveSearch} style={styles.whole}>
            <Map
              label={t('map_view')}
              tiles={api_environments.map_tiles}
              centre={map.centre}
              onMove={map.moveTo}
              style={styles.whole}
            />
          </View>
          <Pin />
          <KorPlaceSearchBox
            onChoose={(id) => void map.choosePlace(id)}
            areSuggestionsHidden={hasLeftSearch}
            onFocus={() => setLeftSearch(false)}
          />
          <PrimaryButton
            text={t('select_this_location')}
            testID="select_this_location"
            isActive
            onPress={() => {
              map.select();
              onClose();
            }}
            style={styles.select}
          />
        </View>
      </Wrapper>
    </Overlay>
  );
}

/** A small map with the address. A press opens the full-screen map. */
export function AddressMap({ map }: Props) {
  const [isOpen, setOpen] = useState(false);
  const [isNew, setNew] = useState(true);
  function open() {
    setNew(false);
    setOpen(true);
  }
  return (
    <View style={styles.small}>
      <Map
        label={t('map_view')}
        tiles={api_environments.map_tiles}
        centre={map.centre}
        style={styles.whole}
      />
      <Pin />
      <View {...inertWhen(true)} style={styles.cover}>
        <LocationSearchInput placeholder={t('search_google_maps')} onChangeText={open} />
      </View>
      <Pressable
        role="button"
        aria-label={t('map_touch_intro')}
        onPress={open}
        style={[styles.cover, isNew && styles.shade]}
      >
        {isNew && <BodyText_16B style={styles.intro}>{t('map_touch_intro')}</BodyText_16B>}
      </Pressable>
      {isOpen && <FullMap map={map} onClose={() => setOpen(false)} />}
    </View>
  );
}

const PIN = 40;

const styles = StyleSheet.create({
  /** As wide as the window: the negative margins make up for those of the page. */
  small: { height: ofHeight(45) - 40, marginHorizontal: -GUTTER },
  whole: { flex: 1 },
  middle: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  pin: { width: PIN, height: PIN, marginBottom: PIN },
  cover: { position: 'absolute', inset: 0, padding: GUTTER },
  shade: { justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.35)' },
  intro: { textAlign: 'center', color: theme.white },
  select: { position: 'absolute', bottom: ofHeight(4), start: GUTTER, end: GUTTER },
});
