import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Amount } from '../../domain/money';
import { t } from '../../i18n';
import { priceText } from '../../services/money';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_16B } from '../../theme/text';
import { KorDiscountRowV2 } from '../../components/rows/KorDiscountRowV2';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';

interface Props extends ComponentProps<typeof KorDiscountRowV2> {
  /** Notices above the totals, such as the one with "Undo". */
  renderToast?: ReactNode;
  /** Shows subtotal and discount, too. */
  isShowNonStickyView?: boolean;
  totalLbl?: string;
  /** The total without delivery. */
  total: Amount;
  /** The totals are out of date, so they are faded. */
  areTotalsOutdated?: boolean;
  isInclVat?: boolean;
  text: string;
  onPress: () => void;
  disable?: boolean;
  isBusy?: boolean;
  /** The promotions of pay-later providers. */
  children?: ReactNode;
  testID?: string;
}

/** The totals and the button to the checkout, below the lines. */
export function KorBagTotalsPanel({
  renderToast,
  isShowNonStickyView = true,
  totalLbl = t('total'),
  total,
  areTotalsOutdated,
  isInclVat = true,
  text,
  onPress,
  disable,
  isBusy,
  children,
  testID,
  ...sums
}: Props) {
  return (
    <View style={styles.panel}>
      {renderToast}
      <View style={styles.sums}>
        <View aria-busy={areTotalsOutdated} style={[styles.amounts, areTotalsOutdated && styles.old]}>
          {isShowNonStickyView && (
            <>
              <KorDiscountRowV2 {...sums} />
              <View style={styles.separator} />
            </>
          )}
          <View style={styles.row}>
            <BodyText_16B style={styles.total}>{totalLbl}</BodyText_16B>
            <BodyText_16B testID="brsd_bag_total" style={styles.total}>
              {priceText(total)}
            </BodyText_16B>
          </View>
        </View>
        {(isInclVat || !sums.deliveryFree) && (
          <View style={styles.row}>
            <BodyText_12 style={styles.note}>{!sums.deliveryFree && t('exc_delivery')}</BodyText_12>
            <BodyText_12 style={styles.note}>{isInclVat && t('incl_of_vat')}</BodyText_12>
          </View>
        )}
        {children}
        <PrimaryButton
          text={text}
          isPossible={!disable}
          isBusy={isBusy}
          onPress={onPress}
          testID={testID}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme.separatorColor,
    backgroundColor: theme.white,
  },
  sums: { gap: 4, paddingHorizontal: GUTTER, paddingVertical: 10 },
  amounts: { gap: 4 },
  old: { opacity: 0.4 },
  separator: { height: StyleSheet.hairlineWidth, marginVertical: 2, backgroundColor: theme.separatorColor },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: ofWidth(4) },
  total: { flexShrink: 1, color: theme.black },
  note: { flexShrink: 1, color: theme.light_gray },
  button: { marginTop: 4 },
});
