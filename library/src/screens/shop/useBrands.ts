import type { Endpoint } from '../../api/call';
import { request } from '../../api/request';
import { SHOP_BY_BRANDS } from '../../api/shop';
import { useLoad } from '../../components/useLoad';
import { brandList, type BrandTerm } from '../../domain/shop/brands';
import { i18n, t, type Language } from '../../i18n';
import { useNavigation } from '../../navigation';
import { handleDeeplinkScreen } from '../../services/links';

export function useBrands(endpoint: (language: Language) => Endpoint = SHOP_BY_BRANDS) {
  const navigation = useNavigation();
  const page = useLoad(() =>
    request(
      endpoint(i18n.locale),
      brandList({ byName: t('brands_by_name'), popular: t('brands_by_popular_brands') }),
    ),
  );
  function openBrand(brand: BrandTerm) {
    const link = brand.deep_link ?? brand.url ?? '';
    const hasPage = link.includes('advanced') && !link.includes('/brand/');
    if (hasPage) void handleDeeplinkScreen(link, navigation, { sideMenuItem: brand });
    else navigation.navigate('Brands', { title: brand.title });
  }
  return { page, openBrand };
}
