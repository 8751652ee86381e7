import { StyleSheet, View } from 'react-native';
import clearIcon from '../../../assets/images/inputinvalid/input-invalid.png';
import tickIcon from '../../../assets/images/tick/tick.png';
import { staffCard } from '../../api/environments';
import { staffCardStateOf, type CodeField } from '../../domain/basket/codes';
import { t } from '../../i18n';
import { useAnnouncement } from '../../platform/accessibility';
import { Image } from '../../platform/Image';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_11, BodyText_13 } from '../../theme/text';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { Icon } from '../../components/Icon';
import { TextField } from '../../components/forms/TextField';

interface Props extends Omit<CodeField, 'isTyped'> {
  /** Only customers can use staff cards. */
  isGuestUser: boolean;
  onChangeText: (code: string) => void;
  onPressAddCoupon: () => void;
  /** Removes the code in use, or clears a refused one. */
  onPressRemoveCoupon: () => void;
  headerText?: string;
  placeholderText?: string;
  /** Shown once a code is accepted. */
  validMsg?: string;
}

function messageOf({ text, verdict, message, isGuestUser, validMsg }: Props) {
  if (!verdict) return undefined;
  if (verdict === 'accepted') return validMsg ?? t('coupon_code_successfully_applied');
  if (!text) return t('enterpromo');
  const isBrokenCard = !isGuestUser && staffCardStateOf(text, staffCard.prefix) === 'unfinished';
  return isBrokenCard ? t('invalid_plr_card') : (message ?? t('invalid_code_entered'));
}

/** The field for discount codes and staff card numbers. */
export function KorDiscountInput(props: Props) {
  const { text, verdict, onChangeText, onPressAddCoupon, onPressRemoveCoupon } = props;
  const { headerText = t('discount_code'), placeholderText } = props;
  const isRefused = verdict === 'refused';
  const message = messageOf(props);
  // An accepted code is announced by `useDiscountCode`: this field also shows a code that has long been in use.
  useAnnouncement(isRefused ? message : undefined);
  const cross = (
    <Pressable
      testID="brsd_kordiscount_cross_icon"
      role="button"
      aria-label={t('clear')}
      hitSlop={12}
      onPress={onPressRemoveCoupon}
    >
      <Image source={clearIcon} style={styles.icon} />
    </Pressable>
  );
  return (
    <View testID="brsd_kordiscountInput_component" style={styles.block}>
      <BodyText_13 testID="brsd_kordiscount_header" style={styles.header}>
        {headerText}
      </BodyText_13>
      <View style={styles.row}>
        <View style={styles.field}>
          <TextField
            testID="brsd_kordiscountinput_textinput"
            aria-label={headerText}
            placeholder={placeholderText}
            value={text}
            error={isRefused ? '' : undefined}
            end={isRefused && !!text && cross}
            autoCorrect={false}
            autoCapitalize="characters"
            returnKeyType="done"
            maxLength={40}
            onChangeText={onChangeText}
            onSubmitEditing={text && !verdict ? onPressAddCoupon : undefined}
          />
        </View>
        <PrimaryButton
          testID="brsd_kordiscountinput_button"
          text={t(verdict ? 'remove' : 'apply')}
          onPress={verdict ? onPressRemoveCoupon : onPressAddCoupon}
          style={styles.button}
        />
      </View>
      {message && (
        <View style={styles.message}>
          <BodyText_11
            testID="brsd_discount_promo_error_message"
            role={isRefused ? 'alert' : 'status'}
            style={[styles.text, isRefused && styles.refused]}
          >
            {message}
          </BodyText_11>
          {!isRefused && <Icon source={tickIcon} color={theme.validGreen} style={styles.tick} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10, paddingHorizontal: GUTTER, paddingVertical: 16, backgroundColor: theme.white },
  header: { color: theme.subheader },
  row: { flexDirection: 'row', gap: 12 },
  field: { flex: 2 },
  button: { flex: 1 },
  icon: { width: ofWidth(6), height: ofWidth(6) },
  message: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1, color: theme.validGreen },
  refused: { color: theme.promoInvalid },
  tick: { width: 14, height: 14 },
});
