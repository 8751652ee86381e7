import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { PLPResultsList } from '../../components/listing/PLPResultsList';
import { useListing } from '../../components/listing/useListing';
import type { TileReports } from '../../components/listing/useTileActions';
import { useOutsideLink } from '../../components/useOutsideLink';
import { selectItemEvent } from '../../domain/analytics';
import { EMPTY_SELECTION } from '../../domain/listing/facets';
import { brandConditionOf } from '../../domain/listing/searchIndex';
import { capitalizeFirstLetter } from '../../domain/texts';
import { t } from '../../i18n';
import { useParams } from '../../navigation';
import { analytics } from '../../platform/sdk/analytics';
import { ScreenNames } from '../../services/analytics/screenNames';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { findBrandName } from '../../services/brands';
import { useAppSelector } from '../../state/hooks';
import { getListing } from '../../state/listing';
import { getMarketConfig } from '../../state/market';
import { Wrapper } from '../../theme/text';
import { useEffect, useEffectEvent, useState } from 'react';
import { useListActions } from './useListActions';

const currency = () => getMarketConfig()?.currency.en ?? '';

const REPORTS: TileReports = {
  screen: ScreenNames.ProductListPage,
  reportOpened(product, index) {
    const { items, ...event } = selectItemEvent(product, currency(), index, 'Search List');
    analytics.logEvent('select_item', {
      ...event,
      items: items.map((item) => ({ ...item, item_id: product.sku })),
      item_list_name: 'Search Results',
      item_list_id: 'search_list',
    });
  },
};

function useBrandReports(id: string, title: string) {
  useEffect(() => {
    if (title) AnalyticsTracker.trackScreenView(`PLP - ${title}`);
  }, [title]);
  const isFilled = useAppSelector((root) => !!getListing(id)(root)?.products.length);
  useEffect(() => {
    const listing = isFilled && getListing(id)();
    if (!listing) return;
    AnalyticsTracker.trackViewSearchResults(title, 'Search List');
    AnalyticsTracker.trackViewItemList(listing.products, 'Product List', currency(), '', 'Search List');
  }, [id, isFilled, title]);
}

/** In most links, the name of a brand is in capitals, with hyphens in place of spaces. */
const isFromLink = (name: string) => !/[a-z ]/.test(name);

interface Props {
  name: string;
  /** Called when the index has no products under this name. The list goes on loading then. */
  onUnknown?: () => void;
}

function BrandList({ name, onUnknown }: Props) {
  const title = capitalizeFirstLetter(isFromLink(name) ? name.replaceAll('-', ' ') : name);
  const list = useListing({ purpose: 'search', kind: 'brand', filters: name && brandConditionOf(name) });
  const { addedAnimation, ...actions } = useListActions(list.id, REPORTS);
  useBrandReports(list.id, title);
  const { isNew = true, isLoading, products = [], selection = EMPTY_SELECTION } = list.listing ?? {};
  const isEmpty = !isNew && !isLoading && !products.length && !Object.keys(selection.options).length;
  const isUnknown = isEmpty && !!onUnknown;
  const reportUnknown = useEffectEvent(() => onUnknown?.());
  useEffect(() => {
    if (isUnknown) reportUnknown();
  }, [isUnknown]);
  return (
    <Wrapper>
      <KorPrimaryHeader back label={title || t('brands_page_title')} />
      <PLPResultsList
        list={isUnknown ? { ...list, listing: undefined } : list}
        {...actions}
        searchText={title}
      />
      {addedAnimation}
    </Wrapper>
  );
}

/**
 * Links have a brand's name in capitals, and leave out its signs. If the index doesn't know the name, the list of brands has the
 * brand's own.
 */
function Brand({ name }: { name: string }) {
  const [ownName, setOwnName] = useState<string>();
  const find = () => void findBrandName(name).then((found = name) => setOwnName(found));
  const canBeFound = !/[a-z]/.test(name) && ownName === undefined;
  const shown = ownName ?? name;
  return <BrandList key={shown} name={shown} onUnknown={canBeFound ? find : undefined} />;
}

/** The products of one brand. */
export default function Brands() {
  const { title = '', isExternalDeepLink } = useParams<'Brands'>();
  useOutsideLink(isExternalDeepLink);
  return <Brand key={title} name={title} />;
}
