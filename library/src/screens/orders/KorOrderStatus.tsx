import { StyleSheet, View } from 'react-native';
import type { OrderRecord } from '../../domain/orders/order';
import { orderStatusColours } from '../../domain/orders/status';
import { timelineOf } from '../../domain/orders/timeline';
import { t } from '../../i18n';
import { orderDay, statusTime } from '../../services/dates';
import { lightThemeCompact as colours, lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { BodyText_12, BodyText_13, BodyText_18B } from '../../theme/text';

interface StepProps {
  text: string;
  isReached: boolean;
  /** Draws the line from the step before. */
  hasLine?: boolean;
  testID: string;
}

/** Steps that are not reached yet are hidden from screen readers: only the colour and a missing dot tell them apart. */
function Step({ text, isReached, hasLine, testID }: StepProps) {
  const colour = isReached ? theme.order_received : theme.light_gray;
  return (
    <>
      {hasLine && <View style={[styles.line, isReached && { backgroundColor: colour }]} />}
      <View aria-hidden={!isReached} style={styles.step}>
        <View style={[styles.mark, { borderColor: colour }]}>
          {isReached && <View style={[styles.dot, { backgroundColor: colour }]} />}
        </View>
        <BodyText_13 testID={testID} style={{ color: colour }}>
          {text}
        </BodyText_13>
      </View>
    </>
  );
}

/** The timeline and the current status of an order. */
export function KorOrderStatus({ order }: { order: OrderRecord }) {
  const timeline = timelineOf(order);
  const { status, updated_at, extension_attributes } = order;
  const changed = statusTime(updated_at);
  if (!timeline) return null;
  const { steps, orderedAt } = timeline;
  return (
    <View style={styles.block}>
      <View>
        <Step isReached text={`${t('Order_on')} ${orderDay(orderedAt)}`} testID="brsd_kororderstatus_text" />
        <Step
          hasLine
          isReached={steps > 1}
          text={t('ordered_dispatched')}
          testID="brsd_kororderstatus_dispatched_text"
        />
        <Step
          hasLine
          isReached={steps > 2}
          text={t('order_received')}
          testID="brsd_kororderstatus_received_text"
        />
      </View>
      {!!extension_attributes.customer_status && !!changed && (
        <View style={styles.status}>
          <BodyText_13 style={styles.name}>{t('status').trim()}</BodyText_13>
          <BodyText_18B style={{ color: colours[orderStatusColours(status)] }}>
            {extension_attributes.customer_status}
          </BodyText_18B>
          <BodyText_12 style={styles.time}>{`${t('last_updated').trim()} ${changed}`}</BodyText_12>
        </View>
      )}
    </View>
  );
}

const MARK = 18;

const styles = StyleSheet.create({
  block: { gap: GUTTER, padding: GUTTER, backgroundColor: theme.white },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: MARK,
    height: MARK,
    borderWidth: 1.5,
    borderRadius: MARK / 2,
  },
  dot: { width: MARK / 2, height: MARK / 2, borderRadius: MARK / 4 },
  line: { width: 1.5, height: 16, marginStart: MARK / 2 - 0.75, backgroundColor: theme.separatorColor },
  status: { gap: 4 },
  name: { color: theme.primary },
  time: { color: theme.light_gray },
});
