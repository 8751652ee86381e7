import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { POST_PAY, type PostpayLimits, isAcceptedByPostpay } from '../../domain/payments/postpay';
import { fontResize, sharedFonts } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_16 } from '../../theme/text';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';

interface Props {
  TotalLabel?: string;
  TotalValue?: string;
  text: string;
  onPress: () => void;
  isActive?: boolean;
  disable?: boolean;
  /** The chosen payment type. With Postpay, the button is disabled while the total is outside `postpaythreshold`. */
  currentSelectedPaymentMethod?: string;
  postpaythreshold?: PostpayLimits;
  /** The total without its currency, such as "123.45". */
  TotalValueNumerical?: string;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** The bar at the bottom of a page, with the amount to pay and the button to the next step. */
export function KorFloatingButtonBag({
  TotalLabel,
  TotalValue,
  text,
  onPress,
  isActive,
  disable,
  currentSelectedPaymentMethod,
  postpaythreshold = {},
  TotalValueNumerical = '',
  textStyle,
  testID,
}: Props) {
  const isRefused =
    currentSelectedPaymentMethod === POST_PAY && !isAcceptedByPostpay(TotalValueNumerical, postpaythreshold);
  const isReady = isActive && !disable && !isRefused;
  return (
    <View style={styles.bar}>
      {TotalLabel && (
        <View style={styles.total}>
          <BodyText_16
            isFitted
            testID="brsd_korfloatingbuttonbag_total_text"
            style={[styles.amount, styles.totalLabel]}
          >
            {TotalLabel}
          </BodyText_16>
          <BodyText_16
            testID="brsd_korfloatingbuttonbag_totalvalue_text"
            numberOfLines={1}
            style={styles.amount}
          >
            {TotalValue}
          </BodyText_16>
        </View>
      )}
      <PrimaryButton
        text={text}
        isPossible={isReady}
        onPress={onPress}
        style={styles.button}
        textStyle={[styles.label, textStyle]}
        testID={testID}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    minHeight: ofHeight(18),
    paddingHorizontal: GUTTER,
    paddingVertical: ofHeight(2),
    gap: ofHeight(2),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme.separatorColor,
    backgroundColor: theme.white,
  },
  total: { flexDirection: 'row', justifyContent: 'space-between', gap: ofWidth(2) },
  totalLabel: { flexShrink: 1, minWidth: 0 },
  amount: { fontFamily: sharedFonts.MirelSharpRegular, color: theme.black },
  button: { borderColor: theme.btn_brd, borderRadius: 3 },
  label: { fontSize: fontResize(13) },
});
