import searchIcon from '../../../assets/images/search/search-light.png';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Loaded, useRefreshControl } from '../../components/Loaded';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { t } from '../../i18n';
import { BodyText_14 } from '../../theme/text';
import { views } from '../../views';
import { BrandSearch } from './BrandSearch';
import { KorListItemFlatList } from './KorListItemFlatList';
import { useBrands } from './useBrands';

interface Props {
  /** Loads another list, such as `SHOP_BY_FRAGRANCE`. */
  endpoint?: Parameters<typeof useBrands>[0];
}

/** All brands from A to Z. */
export default function ShopByBrands({ endpoint }: Props) {
  const { page, openBrand, openPopularBrand } = useBrands(endpoint);
  const { sections = [] } = page.content ?? {};
  const refreshControl = useRefreshControl(page);
  const search = useSearch();
  const empty = <BodyText_14 style={{ textAlign: 'center' }}>{t('no_data_available')}</BodyText_14>;
  const List = views.KorListItemFlatList ?? KorListItemFlatList;
  return (
    <SearchablePage
      search={search}
      overlay={
        <BrandSearch page={page} onPress={openBrand} onPressPopular={openPopularBrand} close={search.close} />
      }
    >
      <KorPrimaryHeader
        back
        label={t('brands_a_z')}
        rightLabel={t('search')}
        rightImage={searchIcon}
        onRightPress={search.open}
      />
      <List
        data={sections}
        onPress={openBrand}
        refreshControl={refreshControl}
        empty={<Loaded {...page} content={page.content && sections} empty={empty} />}
      />
    </SearchablePage>
  );
}
