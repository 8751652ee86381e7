import { StyleSheet } from 'react-native';
import { RadioMark } from '../../components/RadioMark';
import type { CardType } from '../../domain/payments/cards';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { NewCard } from './NewCard';

interface Props {
  type: CardType;
  isSelected: boolean;
  onSelection: () => void;
}

/** The choice of a new card, with its form once it is selected. */
export const KorNewCard = ({ type, isSelected, onSelection }: Props) => (
  <>
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={isSelected ? undefined : onSelection}
      style={styles.choice}
    >
      <RadioMark isSelected={isSelected} />
      <BodyText_14 style={styles.text}>{t('use_new_card')}</BodyText_14>
    </Pressable>
    {isSelected && <NewCard type={type} />}
  </>
);

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(3), minHeight: 44 },
  text: { flex: 1, color: theme.secondary },
});
