import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import { TABBY_PROMOTION } from '../../api/payments';
import type { CardType } from '../../domain/payments/cards';
import { methodOfType, type PaymentOption, type PaymentType } from '../../domain/payments/methods';
import { TABBY_PARTS } from '../../domain/payments/tabby';
import { t } from '../../i18n';
import { addZeroes } from '../../services/money';
import { isTyping } from '../../platform/keyboard';
import { Pressable } from '../../platform/Pressable';
import { getTabbyConfig } from '../../state/payments/payLater';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { getCards, newCardOf, cardToPayWith, preferredCard } from '../../state/payments/cards';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_12B } from '../../theme/text';
import { Icon } from '../../components/Icon';
import { ProviderTerms } from '../../components/payments/ProviderTerms';
import { Tooltip } from '../../components/Tooltip';
import { variants } from '../../variants';
import { views } from '../../views';
import { KorSavedCard } from './KorSavedCard';
import { NewCard } from './NewCard';
import { PaymentRow } from './PaymentRow';
import { PaymentSchedule } from './PaymentSchedule';

interface CardProps {
  type: CardType;
  /** Called when a text field gets the focus. */
  onTyping?: (form: View) => void;
}

/** The saved card, or a new one that was typed in the list of cards; otherwise the form for a new card. */
function UsedCard({ type }: Pick<CardProps, 'type'>) {
  const cards = useAppSelector(getCards);
  const Choice = views.KorMultipleCards;
  const Saved = views.KorSavedCard ?? KorSavedCard;
  if (Choice && preferredCard(cards, type)) return <Choice type={type} />;
  const isKnown = cardToPayWith(cards, type) || newCardOf(cards, type)?.isFromList;
  return isKnown ? <Saved type={type} /> : <NewCard type={type} />;
}

function Card({ type, onTyping }: CardProps) {
  const form = useRef<View>(null);
  return (
    <View ref={form} onFocus={() => isTyping() && form.current && onTyping?.(form.current)}>
      <UsedCard type={type} />
    </View>
  );
}

const TimeLimit = () => (
  <BodyText_12 style={styles.note}>
    {t('benefitpay_expiry_time_infoA')}{' '}
    <BodyText_12B style={styles.note}>{t('benefitpay_expiry_time_info_time')}</BodyText_12B>{' '}
    {t('benefitpay_expiry_time_infoB')}
  </BodyText_12>
);

/** Explains the surcharge for cash on delivery. */
function Surcharge({ amount }: { amount: number }) {
  const currency = useAppSelector(getMarketConfig)?.currency.en;
  return (
    <Tooltip
      aria-label={t('COD_Information')}
      title={t('COD_Information')}
      text={t('cod_info_content', { selected_market: currency, selected_market_value: addZeroes(amount) })}
    >
      <Icon source={infoIcon} style={styles.info} />
    </Tooltip>
  );
}

/** Opens Tabby's page about paying this price in instalments. */
function TabbyTerms({ price }: { price: number }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable role="button" aria-label={t('learn_more')} hitSlop={12} onPress={() => setOpen(true)}>
        <Icon source={infoIcon} style={styles.info} />
      </Pressable>
      {isOpen && (
        <ProviderTerms title={t('tabby_title')} url={TABBY_PROMOTION(price)} onClose={() => setOpen(false)} />
      )}
    </>
  );
}

interface Props extends Pick<CardProps, 'onTyping'> {
  options: PaymentOption[];
  selected?: PaymentType;
  /** A method can be chosen: the shop has offered some, and points don't pay the whole order. */
  active: boolean;
  /** The amount to pay. */
  total: number;
  /** The surcharge for cash on delivery. */
  surcharge?: number;
  /** In how many instalments Postpay lets the shopper pay this total. */
  postpayParts?: number;
  /** Points pay a part of the order, which cash on delivery doesn't allow. */
  isOrviRedeem?: boolean;
  onPaymentSelected: (option: PaymentOption) => void;
}

/** The list of payment methods. */
export function Payments({
  options,
  selected,
  active,
  total,
  surcharge = 0,
  postpayParts,
  isOrviRedeem,
  onTyping,
  onPaymentSelected,
}: Props) {
  const hasTabby = !!useAppSelector(getTabbyConfig).merchant_code;
  const below: Partial<Record<PaymentType, ReactNode>> = {
    cards: <Card type="cards" onTyping={onTyping} />,
    cards_upapi: <Card type="cards_upapi" onTyping={onTyping} />,
    benefitpay: <TimeLimit />,
    tabby: hasTabby && <PaymentSchedule total={total} parts={TABBY_PARTS} colour="#79EAC1" />,
    postpay: postpayParts && <PaymentSchedule total={total} parts={postpayParts} colour="#C7D9FF" />,
  };
  const beside: Partial<Record<PaymentType, ReactNode>> = {
    tabby: <TabbyTerms price={total} />,
    cod: surcharge > 0 && <Surcharge amount={surcharge} />,
  };
  return (
    <View role="radiogroup" aria-label={t('payment_method')} style={styles.list}>
      {options.map((option) => {
        const { type } = option;
        const method = methodOfType(type);
        const isRuledOut = method.isPaidAtDoor && isOrviRedeem;
        return (
          <PaymentRow
            key={type}
            method={method}
            title={method.title ? t(method.title) : option.title || t(method.name)}
            isSelected={type === selected}
            isEnabled={active && !isRuledOut}
            note={isRuledOut && variants.hasCashNotice ? t('orvi_cod_notavailable') : undefined}
            more={beside[type]}
            onPress={() => onPaymentSelected(option)}
          >
            {below[type]}
          </PaymentRow>
        );
      })}
      {isOrviRedeem && options.some(({ type }) => methodOfType(type).isPaidAtDoor) && (
        <BodyText_12 style={[styles.note, styles.locked]}>{t('orvi_cod_notavailable')}</BodyText_12>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 1 },
  note: { color: theme.light_gray },
  locked: { padding: GUTTER, backgroundColor: theme.white },
  info: { width: ofWidth(5), height: ofWidth(5) },
});
