import { View } from 'react-native';
import { balanceOf, hasVat, type Bill } from '../../domain/orders/bill';
import { t } from '../../i18n';
import { priceText } from '../../services/money';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_12, BodyText_14, BodyText_16 } from '../../theme/text';
import { variants } from '../../variants';
import { KorDiscountRowV2 } from '../rows/KorDiscountRowV2';

interface RowProps {
  name: string;
  value: string;
  colour?: string;
  nameID?: string;
  valueID?: string;
}

function Row({ name, value, colour = theme.secondary, nameID, valueID }: RowProps) {
  return (
    <View style={styles.row}>
      <BodyText_14 testID={nameID} style={[styles.name, { color: colour }]}>
        {name}
      </BodyText_14>
      <BodyText_14 testID={valueID} style={{ color: colour }}>
        {value}
      </BodyText_14>
    </View>
  );
}

const discountText = ({ offers = [], hasStaffDiscount }: Bill) =>
  [t('discount_applied'), ...offers, ...(hasStaffDiscount ? [t('plr_card_discount')] : [])].join('\n');

/** The sums of an order or of the cart at checkout. */
export function KorOrderSummary({ bill, showsPoints }: { bill: Bill; showsPoints?: boolean }) {
  const { subtotal, discount, delivery, surcharge, total, paidWithPoints, currency } = bill;
  const price = (amount: number) => priceText(amount, currency);
  const alpha2 = useAppSelector(getMarketConfig)?.code.alpha2;
  return (
    <View testID="brsd_orderconf_korordersummary_component" style={styles.block}>
      <KorDiscountRowV2
        subTotalPrice={subtotal}
        discountPrice={discount}
        discountText={discountText(bill)}
        currency={currency}
      />
      {delivery && (
        <Row
          name={t(delivery.label)}
          value={delivery.amount ? price(delivery.amount) : t('free')}
          nameID="brsd_korordersummery_freedelivery"
          valueID="brsd_korordersummery_FreeText"
        />
      )}
      {surcharge > 0 && (
        <Row
          name={t('cod_surcharge')}
          value={price(surcharge)}
          nameID="brsd_korordersummary_left_text"
          valueID="brsd_korordersummary_right_text"
        />
      )}
      <View style={styles.total}>
        <View style={styles.row}>
          <BodyText_16 isBold style={styles.sum}>
            {t('total')}
            {variants.isTotalWithoutDelivery && (
              <BodyText_12 style={styles.note}>{`  ${t('exc_delivery')}`}</BodyText_12>
            )}
          </BodyText_16>
          <BodyText_16 isBold testID="brsd_korordersummery_total" style={styles.sum}>
            {price(total)}
          </BodyText_16>
        </View>
        {hasVat(alpha2) && (
          <BodyText_12 testID="brsd_korordersummery_vat_include_info" style={styles.note}>
            {t('incl_of_vat')}
          </BodyText_12>
        )}
      </View>
      {showsPoints && paidWithPoints > 0 && (
        <>
          <Row name={t('paid_by_orvi')} value={`- ${price(paidWithPoints)}`} colour={theme.orviPink} />
          <Row name={t('balance_payable')} value={price(balanceOf(bill))} colour={theme.orviPink} />
        </>
      )}
    </View>
  );
}

const styles = styleSet('KorOrderSummaryStyle', {
  block: { gap: 8, padding: GUTTER, backgroundColor: theme.white },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: GUTTER },
  name: { flexShrink: 1 },
  total: { gap: 4, marginTop: 4, paddingTop: 12, borderTopWidth: 1, borderTopColor: theme.separatorColor },
  sum: { color: theme.black },
  note: { alignSelf: 'flex-end', color: theme.light_gray },
});
