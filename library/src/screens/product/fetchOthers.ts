import { CROSS_UP_SELL } from '../../api/product';
import { request } from '../../api/request';
import { linkedProducts, type OtherProducts } from '../../domain/product/others';
import { i18n } from '../../i18n';
import { orElse } from '../../platform/failures';
import { withTimeOut } from '../../platform/timeOut';
import { requestRecommendations } from '../../services/analytics/personalisation';

/** Milliseconds until the products are shown without recommendations. */
const TIME_OUT = 3000;

const recommendedFor = (sku: string) =>
  withTimeOut(requestRecommendations('PDP_RECOMMENDATIONS', '', 'PRODUCT', [sku]), TIME_OUT);

/** The products that the shop links with this one, and what the personalisation service recommends. */
export async function fetchOthers(sku: string): Promise<OtherProducts> {
  const linked = request(CROSS_UP_SELL(i18n.locale, sku), linkedProducts(i18n.locale), { quiet: true });
  const [others, recommendations] = await Promise.all([linked.catch(orElse(undefined)), recommendedFor(sku)]);
  return { ...others, recommended: recommendations?.items };
}
