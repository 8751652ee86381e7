import { StyleSheet } from 'react-native';
import vanIcon from '../../../assets/images/home-delivery/home-delivery.png';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_13 } from '../../theme/text';
import { Icon } from '../../components/Icon';

interface Props {
  DeliveryTypeIcon?: number;
  DeliveryOption?: string;
  Description?: string;
  /** The link text. */
  MoreInfo?: string;
  disable?: boolean;
  onPress: () => void;
}

/** The tile of a delivery option, by default that of home delivery. */
export function KorDeliveryType(props: Props) {
  const { DeliveryTypeIcon = vanIcon, DeliveryOption, Description, MoreInfo, disable, onPress } = props;
  return (
    <Pressable role="link" disabled={disable} onPress={onPress} style={[styles.tile, disable && styles.away]}>
      <Icon
        testID="brsd_kordeliverytype_delivery_icon"
        source={DeliveryTypeIcon}
        color={disable ? theme.light_gray : theme.primary}
        style={styles.icon}
      />
      <BodyText_13 isCapitalised testID="brsd_kordeliverytype_delivery_option_name" style={styles.text}>
        {DeliveryOption || t('home_delivery')}
      </BodyText_13>
      <BodyText_12
        testID="brsd_kordeliverytype_delivery_description_name"
        style={[styles.text, styles.description]}
      >
        {Description || t('home_delivery_desc')}
      </BodyText_12>
      <BodyText_13 style={[styles.text, styles.more]}>{MoreInfo || t('learn_more')}</BodyText_13>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: ofHeight(1),
    paddingVertical: ofHeight(2),
    paddingHorizontal: ofWidth(2),
    borderRadius: 4,
    backgroundColor: theme.white,
  },
  away: { opacity: 0.5 },
  icon: { width: ofWidth(12), height: ofWidth(12) },
  text: { textAlign: 'center', color: theme.primary },
  description: { color: theme.gray },
  more: { marginTop: 'auto', textDecorationLine: 'underline' },
});
