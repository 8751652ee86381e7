import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Suggestion } from '../../domain/addresses/geocoding';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { searchPlaces } from '../../services/addresses/places';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { LocationSearchInput } from './LocationSearchInput';

const SHORTEST = 3;
/** Milliseconds without a key before the map service is asked. */
const PAUSE = 200;

function useSuggestions(text: string) {
  const [found, setFound] = useState<{ for: string; places: Suggestion[] }>();
  useEffect(() => {
    if (text.length < SHORTEST) return;
    let isAwaited = true;
    const timer = setTimeout(() => {
      void searchPlaces(text)
        .catch(() => undefined)
        .then((places = []) => isAwaited && setFound({ for: text, places }));
    }, PAUSE);
    return () => {
      isAwaited = false;
      clearTimeout(timer);
    };
  }, [text]);
  return text.length < SHORTEST ? undefined : found;
}

interface Props {
  /** Gets the id by which the map service knows the place. */
  onChoose: (placeId: string) => void;
  /** For screen readers, where a title stands beside it. */
  label?: string;
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
}

/** Finds places by name, and lets the shopper go to one. It stands above what the page shows. */
export function KorPlaceSearchBox({
  onChoose,
  placeholder = t('search_google_maps'),
  label = placeholder,
  style,
}: Props) {
  const [text, setText] = useState('');
  const [chosen, setChosen] = useState('');
  const found = useSuggestions(text === chosen ? '' : text);
  function choose({ place_id, description }: Suggestion) {
    Keyboard.dismiss();
    setChosen(description);
    setText(description);
    onChoose(place_id);
  }
  return (
    <View style={[styles.box, style]}>
      <LocationSearchInput
        testID="brsd_korgooglesearchbtn"
        aria-label={label}
        placeholder={placeholder}
        value={text}
        onChangeText={setText}
      />
      {found && (
        <ScrollView role="list" keyboardShouldPersistTaps="handled" style={styles.list}>
          {found.places.map((place) => (
            <Pressable key={place.place_id} role="link" onPress={() => choose(place)} style={styles.row}>
              <BodyText_13 isBold>{place.description}</BodyText_13>
            </Pressable>
          ))}
          {found.places.length === 0 && <BodyText_13 style={styles.row}>{t('no_result')}</BodyText_13>}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', top: GUTTER, start: GUTTER, end: GUTTER },
  list: {
    maxHeight: ofHeight(30),
    backgroundColor: theme.white,
    boxShadow: '0 4px 8px rgba(0, 0, 0, 0.2)',
  },
  row: { padding: GUTTER, borderBottomWidth: 1, borderBottomColor: theme.price_border },
});
