import { View } from 'react-native';
import tickIcon from '../../../assets/images/tick/tick.png';
import { t } from '../../i18n';
import { lightTheme as theme } from '../../theme/palettes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_12 } from '../../theme/text';
import { Icon } from '../../components/Icon';

/** The label of a free product. */
export function KorPromoFreeproduct() {
  return (
    <View style={styles.band}>
      <Icon source={tickIcon} color={theme.filterTagText} style={styles.tick} />
      <BodyText_12 style={styles.text}>{t('free_gift_with_purchase')}</BodyText_12>
    </View>
  );
}

const styles = styleSet('KorPromoFreeproductStyle', {
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 40,
    paddingHorizontal: 12,
    backgroundColor: theme.free_gift_green,
  },
  tick: { width: 24, height: 24 },
  text: { flexShrink: 1, color: theme.filterTagText },
});
