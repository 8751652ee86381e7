import { View } from 'react-native';
import closeIcon from '../../../assets/images/close/close.png';
import searchIcon from '../../../assets/images/search/search-light.png';
import { t } from '../../i18n';
import { lightTheme as theme } from '../../theme/palettes';
import { styleSet } from '../../theme/styleSets';
import { InputText_14 } from '../../theme/text';
import { Icon } from '../Icon';
import { FieldButton } from './FieldButton';
import { fieldStyles } from './fieldStyles';

interface Props {
  text: string;
  onChange: (text: string) => void;
  onSubmit: () => void;
  onCancel: () => void;
  /** The picture of the cancel button, which otherwise has a text. */
  closeImg?: number;
  /** The search icon cancels, too. */
  isBackShowing?: boolean;
  /** Adds a second button that clears the field, with a text. */
  isClearIcon?: boolean;
}

/** The text field of the search, with the buttons that clear it and close the search. */
export function KorSearchBox({
  text,
  onChange,
  onSubmit,
  onCancel,
  closeImg,
  isBackShowing,
  isClearIcon,
}: Props) {
  const clear = { text: t('clear'), onPress: () => onChange('') };
  return (
    <View testID="brsd_searchbox_containerview" style={[fieldStyles.row, styles.row]}>
      <View style={fieldStyles.field}>
        {isBackShowing ? (
          <FieldButton
            testID="brsd_search_icon_view"
            innerID="brsd_search_icon"
            text={t('go_back')}
            image={searchIcon}
            onPress={onCancel}
          />
        ) : (
          <Icon testID="brsd_search_icon" source={searchIcon} style={fieldStyles.icon} />
        )}
        <InputText_14
          testID="brsd_search_input"
          role="searchbox"
          aria-label={t('search')}
          placeholder={t('search_products')}
          autoFocus
          autoCapitalize="none"
          autoCorrect={false}
          allowFontScaling={false}
          returnKeyType="search"
          value={text}
          onChangeText={onChange}
          onSubmitEditing={onSubmit}
          onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Escape' && onCancel()}
          style={styles.input}
        />
        {text !== '' && (
          <>
            <FieldButton {...clear} image={closeIcon} style={styles.HeaderClose} />
            {isClearIcon && <FieldButton {...clear} />}
          </>
        )}
      </View>
      <FieldButton
        testID="brsd_cancel_icon_view"
        innerID="brsd_cancel_icon"
        text={t('cancel')}
        image={closeImg}
        onPress={onCancel}
        textStyle={styles.CancelText}
      />
    </View>
  );
}

const styles = styleSet('KorSBStyles', {
  row: { marginVertical: 8 },
  input: { flex: 1, alignSelf: 'stretch', minWidth: 0, color: theme.primary },
  /** The button that clears the field. */
  HeaderClose: {},
  CancelText: {},
});
