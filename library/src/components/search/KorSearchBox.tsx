import { View } from 'react-native';
import closeIcon from '../../../assets/images/close/close.png';
import searchIcon from '../../../assets/images/search/search-light.png';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_14, InputText_14 } from '../../theme/text';
import { Icon } from '../Icon';
import { fieldStyles } from './fieldStyles';

interface Props {
  text: string;
  onChange: (text: string) => void;
  onSubmit: () => void;
  onCancel: () => void;
}

/** The text field of the search, with the buttons that clear it and close the search. */
export function KorSearchBox({ text, onChange, onSubmit, onCancel }: Props) {
  return (
    <View testID="brsd_searchbox_containerview" style={[fieldStyles.row, styles.row]}>
      <View style={fieldStyles.field}>
        <Icon testID="brsd_search_icon" source={searchIcon} style={fieldStyles.icon} />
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
          <Pressable role="button" aria-label={t('clear')} hitSlop={12} onPress={() => onChange('')}>
            <Icon source={closeIcon} style={fieldStyles.icon} />
          </Pressable>
        )}
      </View>
      <Pressable role="button" hitSlop={8} onPress={onCancel}>
        <BodyText_14 style={fieldStyles.text}>{t('cancel')}</BodyText_14>
      </Pressable>
    </View>
  );
}

const styles = styleSet('KorSBStyles', {
  row: { marginVertical: 8 },
  input: { flex: 1, minWidth: 0, height: '100%', color: theme.primary },
});
