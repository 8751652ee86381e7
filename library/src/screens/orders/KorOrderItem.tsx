import { View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { Icon } from '../../components/Icon';
import { cancelledUnits, type OrderRecord } from '../../domain/orders/order';
import { orderStatusColours } from '../../domain/orders/status';
import { t } from '../../i18n';
import { itemCount } from '../../i18n/itemCount';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { orderTime } from '../../services/dates';
import { lightThemeCompact as colours } from '../../theme/palettes';
import { atMostLines } from '../../theme/sizes';
import { BodyText_11, BodyText_12, BodyText_13, BodyText_13B } from '../../theme/text';
import { listStyles as styles } from './styles';

interface Props {
  data: OrderRecord;
  /** The title of the first product. */
  name: string;
  onPress: () => void;
  onPressCancelledItm: () => void;
}

export function KorOrderItem({ data, name, onPress, onPressCancelledItm }: Props) {
  const { increment_id, created_at, status, total_qty_ordered, extension_attributes } = data;
  const cancelled = cancelledUnits(data);
  const badge = { backgroundColor: colours[orderStatusColours(status)] };
  return (
    <View role="article" style={styles.order}>
      <Pressable role="link" onPress={onPress} style={styles.about}>
        <View style={styles.heading}>
          <View style={styles.wide}>
            <BodyText_13B style={styles.strong}>{`${t('order_id')}: ${increment_id}`}</BodyText_13B>
            <BodyText_12 style={styles.quiet}>{orderTime(created_at)}</BodyText_12>
          </View>
          {!!extension_attributes.customer_status && (
            <View style={[styles.badge, badge]}>
              <BodyText_11 testID="brsd_kororderitem_buttontext" style={styles.badgeText}>
                {extension_attributes.customer_status}
              </BodyText_11>
            </View>
          )}
        </View>
        <BodyText_13 numberOfLines={atMostLines(1)} style={styles.strong}>
          {name}
        </BodyText_13>
      </Pressable>
      <View style={styles.row}>
        <Pressable tabIndex={-1} onPress={onPress} style={!cancelled && styles.wide}>
          <BodyText_12 style={styles.quiet}>{`${t('total')}: ${itemCount(total_qty_ordered)}`}</BodyText_12>
        </Pressable>
        {cancelled > 0 && (
          <>
            <BodyText_12 style={styles.quiet}>|</BodyText_12>
            <Pressable role="link" hitSlop={12} onPress={onPressCancelledItm} style={styles.wide}>
              <BodyText_12 style={styles.cancelled}>{`${cancelled} ${t('cancelled_state')}`}</BodyText_12>
            </Pressable>
          </>
        )}
        <Pressable tabIndex={-1} aria-hidden onPress={onPress}>
          <Icon source={arrowRightIcon} isMirrored={isRTL} style={styles.arrow} />
        </Pressable>
      </View>
    </View>
  );
}
