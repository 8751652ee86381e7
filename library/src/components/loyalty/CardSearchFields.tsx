import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { RadioMark } from '../RadioMark';
import { KorOrviInput } from './KorOrviInput';
import { OrviMobileField } from './OrviMobileField';
import type { CardSearch } from './useCardSearch';

/** The choice of what identifies a loyalty card, such as its number or a mobile number. */
export const IdentifierChoices = ({ search: { choices, choice, choose, form } }: { search: CardSearch }) => (
  <View role="radiogroup" style={styles.choices}>
    {choices.map(({ type, label }) => {
      const isSelected = type === choice.type;
      return (
        <Pressable
          key={type}
          role="radio"
          aria-checked={isSelected}
          disabled={form.isSending}
          onPress={() => choose(type)}
          style={styles.choice}
        >
          <RadioMark isSelected={isSelected} color={isSelected ? theme.black : theme.orviGray} />
          <BodyText_14 style={[styles.label, isSelected && styles.selected]}>{t(label)}</BodyText_14>
        </Pressable>
      );
    })}
  </View>
);

interface Props extends Pick<ComponentProps<typeof KorOrviInput>, 'autoFocus' | 'value' | 'onChangeText'> {
  search: CardSearch;
  isLocked?: boolean;
}

/** The field for the chosen identifier. */
export function IdentifierField({ search, isLocked, ...changes }: Props) {
  const { form, country } = search;
  const { type, label, title = label } = search.choice;
  const field = {
    title: t(title),
    editable: !isLocked,
    ...form.field('identifier', { minErrorLength: type === 'phone' ? country.mobileNumLength : undefined }),
    ...changes,
  };
  if (type === 'phone') return <OrviMobileField country={country} field={field} />;
  return <KorOrviInput key={type} type={type === 'card' ? 'orvi_card' : type} {...field} />;
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap' },
  choice: { width: '50%', minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: ofWidth(2) },
  label: { flexShrink: 1, fontFamily: fontsOrvi.OrviLight, color: theme.orviGray },
  selected: { color: theme.black },
});
