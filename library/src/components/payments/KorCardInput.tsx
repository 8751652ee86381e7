import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import closeIcon from '../../../assets/images/close/close.png';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import type { MarketConfig } from '../../domain/markets';
import {
  codeLengthOf,
  isBinAvailable,
  validateCard,
  cardNumberLengthOf,
  acceptedBrands,
  typedExpiry,
  type TypedCard,
} from '../../domain/payments/cards';
import { digitsOf } from '../../domain/validation';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { ClearButton } from '../forms/ClearButton';
import { GroupedField } from '../forms/GroupedField';
import { TextField } from '../forms/TextField';
import { Icon } from '../Icon';
import { SwitchMark } from '../SwitchMark';
import { Tooltip } from '../Tooltip';
import { PaymentMethodLogo } from './marks';

/** Explains where the security code is printed on the card. */
export const CodeHint = () => (
  <Tooltip text={t('cvv_info_msg')} aria-label={t('cvv_info_msg')}>
    <Icon source={infoIcon} style={styles.icon} />
  </Tooltip>
);

interface Props {
  /** Called after each change, with undefined while the card isn't complete. */
  onCard: (card?: TypedCard) => void;
}

/** The form for a new card. The typed card is kept only in this component, and passed only to `onCard`. */
export function KorCardInput({ onCard }: Props) {
  const market: Partial<MarketConfig> = useAppSelector(getMarketConfig) ?? {};
  const isGuest = useAppSelector(isGuestUser);
  const [card, setCard] = useState<TypedCard>({ number: '', expiry: '', code: '', shouldSave: false });
  const numberInput = useRef<TextInput>(null);
  const expiryInput = useRef<TextInput>(null);
  const codeInput = useRef<TextInput>(null);
  const { number, expiry, code, shouldSave } = card;
  const { brand, isNumberValid, isExpiryValid } = validateCard(card, market);
  const codeLength = codeLengthOf(brand);
  /** The card with all changes. A phone that fills in a saved card changes several fields before the next render. */
  const latest = useRef(card);

  function change(part: Partial<TypedCard>) {
    const changed = { ...latest.current, ...part };
    latest.current = changed;
    setCard(changed);
    onCard(validateCard(changed, market).isComplete ? changed : undefined);
  }

  function numberFault() {
    if (!number) return undefined;
    if (isBinAvailable(number, market)) {
      return t(market.market_name === 'KWT' ? 'card_bin_validate_kwt' : 'card_bin_validate_qat');
    }
    return isNumberValid ? undefined : t('invalid_card_number');
  }

  return (
    <View style={styles.form}>
      <GroupedField
        ref={numberInput}
        testID="brsd_korcardinput_number"
        autoComplete="cc-number"
        title={t('card_number')}
        value={number}
        maxLength={cardNumberLengthOf(brand)}
        error={numberFault()}
        isCheckedAtOnce
        onChangeText={(text) => change({ number: text })}
        blurOnSubmit={false} // The keyboard stays open for the next field.
        onSubmitEditing={() => expiryInput.current?.focus()}
        end={
          !!number && (
            <ClearButton
              onPress={() => {
                change({ number: '' });
                numberInput.current?.focus();
              }}
            >
              <Icon
                source={closeIcon}
                color={isNumberValid ? theme.black : theme.alert}
                style={styles.icon}
              />
            </ClearButton>
          )
        }
      />
      <View style={styles.halves}>
        <View style={styles.half}>
          <GroupedField
            ref={expiryInput}
            group={(text) => typedExpiry(text, expiry)}
            testID="brsd_korcardinput_expiry"
            autoComplete="cc-exp"
            title={t('expiry_date')}
            placeholder="MM/YY"
            value={expiry}
            maxLength={5}
            error={expiry && !isExpiryValid ? t('invalid_expiry_date') : undefined}
            isCheckedAtOnce
            onChangeText={(text) => change({ expiry: text })}
            blurOnSubmit={false}
            onSubmitEditing={() => codeInput.current?.focus()}
          />
        </View>
        <View style={styles.half}>
          <TextField
            ref={codeInput}
            keyboardType="number-pad"
            testID="brsd_korcardinput_cvv"
            autoComplete="cc-csc"
            secureTextEntry
            title={t('cvv')}
            value={code}
            maxLength={codeLength}
            error={code && code.length < codeLength ? t('invalid_cvv_number') : undefined}
            isCheckedAtOnce
            onChangeText={(text) => change({ code: digitsOf(text) })}
            end={<CodeHint />}
          />
        </View>
      </View>
      <View style={styles.marks}>
        {acceptedBrands(market).map((taken) => (
          <PaymentMethodLogo
            key={taken}
            of={taken}
            isFaded={brand !== taken}
            testID={`brsd_korcardinput_${taken}${brand === taken ? '' : '_disable'}`}
          />
        ))}
      </View>
      {!isGuest && (
        <Pressable
          role="switch"
          aria-checked={shouldSave}
          onPress={() => change({ shouldSave: !shouldSave })}
          style={styles.keep}
        >
          <BodyText_13 numberOfLines={2} style={styles.keepText}>
            {t('save_this_card')}
          </BodyText_13>
          <SwitchMark isOn={shouldSave} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: ofHeight(2) },
  icon: { width: ofWidth(5), height: ofWidth(5) },
  halves: { flexDirection: 'row', gap: ofWidth(4) },
  half: { flex: 1 },
  marks: { flexDirection: 'row', gap: ofWidth(2) },
  keep: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(4), minHeight: 44 },
  keepText: { flex: 1, color: theme.primary },
});
