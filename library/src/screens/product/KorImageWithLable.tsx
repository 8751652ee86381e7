import { StyleSheet, View } from 'react-native';
import sameDayIcon from '../../../assets/images/samedayDeliveryIcon/sameday_delivery_icon.png';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_12 } from '../../theme/text';
import { Icon } from '../../components/Icon';

interface Props {
  label: string;
  icon?: number;
  testID?: string;
}

/** A short text with an icon, by default that of same-day delivery. */
export function KorImageWithLable({ label, icon = sameDayIcon, testID }: Props) {
  return (
    <View testID={testID} style={styles.row}>
      <Icon testID="brsd_korimagewithlable_delivery_image" source={icon} style={styles.icon} />
      <BodyText_12 testID="brsd_korimagewithlable_lable_text" style={styles.label}>
        {label}
      </BodyText_12>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: ofWidth(2) },
  icon: { width: ofWidth(5.33), height: ofWidth(5.33) },
  label: { flexShrink: 1, color: theme.light_gray },
});
