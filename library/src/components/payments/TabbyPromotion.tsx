import { TABBY_PROMOTION } from '../../api/payments';
import { TABBY_PARTS, isAcceptedByTabby } from '../../domain/payments/tabby';
import { t } from '../../i18n';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { InstalmentOffer } from './InstalmentOffer';

interface Props {
  price: number;
  /** The price is that of a whole bag. */
  isBag?: boolean;
}

/** Offers to pay in instalments if Tabby accepts the price. */
export function TabbyPromotion({ price, isBag }: Props) {
  const market = useAppSelector(getMarketConfig);
  if (!market?.features?.tabby || !isAcceptedByTabby(price, market.tabbyThreshold, isBag)) return null;
  return (
    <InstalmentOffer
      provider="tabby"
      colour="#3bffc1"
      text={t('tabby_snippet')}
      price={price}
      parts={TABBY_PARTS}
      isSmall={isBag}
      title={t('tabby_title')}
      terms={TABBY_PROMOTION(price)}
    />
  );
}
