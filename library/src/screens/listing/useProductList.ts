import { useListing } from '../../components/listing/useListing';
import type { TileReports } from '../../components/listing/useTileActions';
import { useOutsideLink } from '../../components/useOutsideLink';
import { useStatusPage } from '../../components/useStatusPage';
import { useNavigation, useParams } from '../../navigation';
import { ScreenNames } from '../../services/analytics/screenNames';
import { useListActions } from './useListActions';
import { reportAdd, reportOpened, useListReports } from './useListReports';

export interface ListParams {
  url: string;
  isFromSecureCheckout: boolean;
  isFromOrderConfirmation: boolean;
  analyticData: { mainCategoryName?: string };
  isExternalDeepLink: boolean;
  /** Shows one column in place of two at first. */
  isSingle: boolean;
}

/** The analytics of additions to the bag. */
export const additionReports: TileReports = { screen: ScreenNames.ProductListPage, reportAdded: reportAdd };
const REPORTS: TileReports = { ...additionReports, reportOpened };

export function useProductList(url: string) {
  const navigation = useNavigation();
  const { isFromSecureCheckout, isFromOrderConfirmation, analyticData, isExternalDeepLink, isSingle } =
    useParams<'ProductListPage'>();
  const list = useListing({ url }, { isSingle });
  const { id } = list;
  useStatusPage(list.listing?.failed?.status, !list.listing?.isNew);
  useOutsideLink(isExternalDeepLink);
  const { mainCategoryName } = analyticData ?? {};
  useListReports(url, id, mainCategoryName ? [mainCategoryName] : []);
  const actions = useListActions(id, REPORTS, url);

  function goBack() {
    if (isFromOrderConfirmation) return navigation.navigate('Discover');
    navigation.goBack();
    if (isFromSecureCheckout) navigation.navigate('SinglePageCheckout');
  }

  return {
    list,
    goBack,
    openCategory: ({ deeplink }: { deeplink: string }) =>
      navigation.push('ProductListPage', { url: deeplink, isSingle: list.isSingle }),
    ...actions,
  };
}
