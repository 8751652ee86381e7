import { StyleSheet } from 'react-native';
import { api_environments } from '../../api/environments';
import { POSTPAY_SETTINGS, POSTPAY_WIDGET } from '../../api/payments';
import { request } from '../../api/request';
import { postpayAmount, postpaySettings, isAcceptedByPostpay } from '../../domain/payments/postpay';
import { t } from '../../i18n';
import { openLink } from '../../platform/links';
import { mathAbsolute } from '../../services/money';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { getPostpayConfig, type PostpayConfig } from '../../state/payments/payLater';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_11 } from '../../theme/text';
import { useLoad } from '../useLoad';
import { InstalmentOffer } from './InstalmentOffer';

/** A link to the provider's own site. */
const ProviderLink = () => (
  <BodyText_11 role="link" onPress={() => void openLink(api_environments.postpay)} style={styles.link}>
    {t('postpay')}
  </BodyText_11>
);

interface Props {
  /** The price of a whole bag. */
  price: number;
}

function Offer({ price, in_context, merchant_id = '' }: Props & PostpayConfig) {
  const total = mathAbsolute(price);
  const amount = postpayAmount(total);
  const { content: settings } = useLoad(async () =>
    in_context ? request(POSTPAY_SETTINGS(merchant_id, amount), postpaySettings) : undefined,
  );
  // `in_context` is false if the shop doesn't offer Postpay, and undefined until this is known.
  if (in_context !== false && !settings) return null;
  if (!settings || !isAcceptedByPostpay(total, settings)) {
    return (
      <BodyText_11 style={styles.notice}>
        {t('postpay_ineligible_one')} <ProviderLink /> {t('postpay_ineligible_two')} <ProviderLink />
      </BodyText_11>
    );
  }
  const parts = settings.payment_options[0]?.num_instalments ?? 1;
  return (
    <InstalmentOffer
      provider="postpay"
      colour="#c7d9ff"
      text={t('postpay_snippet', { parts })}
      isSmall
      price={price}
      parts={parts}
      title={t('postpay_label')}
      terms={POSTPAY_WIDGET(merchant_id, amount, parts)}
    />
  );
}

/** Offers to pay a bag in instalments, or explains why the provider doesn't accept it. */
export function PostpayPromotion({ price }: Props) {
  const config = useAppSelector(getPostpayConfig);
  const isOffered = useAppSelector(getMarketConfig)?.features?.postpay;
  return isOffered && <Offer key={config.merchant_id} price={price} {...config} />;
}

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
  notice: {
    // If only one view in a container can grow and shrink, phones ignore its `flexBasis`. So this notice does both, too:
    // otherwise the offer beside it would vanish.
    flexGrow: 1,
    flexShrink: 1,
    padding: 8,
    borderWidth: 1,
    borderColor: theme.alert,
    textAlign: 'center',
    color: theme.black,
  },
});
