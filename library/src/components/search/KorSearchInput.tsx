import { useState } from 'react';
import { View } from 'react-native';
import searchIcon from '../../../assets/images/search/search-light.png';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { atMostLines } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';
import { lazyComponent } from '../lazyComponent';
import { FieldButton } from './FieldButton';
import { fieldStyles as styles } from './fieldStyles';
import type { OtherSearchProps } from './OtherSearches';

const OtherSearches = lazyComponent(() => import('./OtherSearches'), { placeholder: null });

interface Props extends OtherSearchProps {
  lable: string;
  onPress: () => void;
  searchSource?: number;
  /** Adds a cancel button. */
  onCancel?: () => void;
  /** The picture of the cancel button, which otherwise has a text. */
  closeImg?: number;
  /** A press on the search text does what the cancel button does. */
  isBackShowing?: boolean;
  /** Adds a button that removes the search text. */
  onClearPress?: () => void;
}

/** A button that looks like a search field. On the results page it shows the search text. */
export function KorSearchInput({
  lable,
  onPress,
  searchSource = searchIcon,
  onCancel,
  closeImg,
  isBackShowing,
  onClearPress,
  ...others
}: Props) {
  const [cleared, setCleared] = useState<string>();
  function clear() {
    setCleared(lable);
    onClearPress?.();
  }
  return (
    <View style={styles.row}>
      <Pressable
        testID="brsd_searchinput_touchable"
        role="button"
        onPress={isBackShowing ? onCancel : onPress}
        style={styles.field}
      >
        <Icon testID="brsd_searchIcon" source={searchSource} style={styles.icon} />
        <BodyText_13 testID="brsd_searchTextinput" numberOfLines={atMostLines(1)} style={styles.text}>
          {lable === cleared ? t('search_products') : lable}
        </BodyText_13>
      </Pressable>
      {onClearPress && (
        <FieldButton testID="brsd_clear_view" innerID="brsd_clear" text={t('clear')} onPress={clear} />
      )}
      {(others.showVoice || others.onPressBarcode) && <OtherSearches {...others} />}
      {onCancel && (
        <FieldButton
          testID="brsd_Cancelview"
          innerID={closeImg ? 'brsd_CloseImgIcon' : 'brsd_CancelText'}
          text={t('cancel')}
          image={closeImg}
          onPress={onCancel}
        />
      )}
    </View>
  );
}
