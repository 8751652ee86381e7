import type { Endpoint } from '../../api/call';
import { SHOP_BY_BRANDS } from '../../api/shop';
import { useFreshLoad } from '../../components/useFreshLoad';
import type { BrandTerm } from '../../domain/shop/brands';
import { i18n, type Language } from '../../i18n';
import { useNavigation } from '../../navigation';
import { fetchBrands } from '../../services/brands';
import { handleDeeplinkScreen } from '../../services/links';

export function useBrands(endpoint: (language: Language) => Endpoint = SHOP_BY_BRANDS) {
  const navigation = useNavigation();
  const page = useFreshLoad(() => fetchBrands(endpoint(i18n.locale)));
  const openPage = (link: string, brand: BrandTerm) =>
    void handleDeeplinkScreen(link, navigation, { sideMenuItem: brand });
  const openProducts = ({ title }: BrandTerm) => navigation.navigate('Brands', { title });
  function openBrand(brand: BrandTerm) {
    const link = brand.deep_link ?? brand.url ?? '';
    if (link.includes('advanced') && !link.includes('/brand/')) openPage(link, brand);
    else openProducts(brand);
  }
  function openPopularBrand(brand: BrandTerm) {
    if (brand.deep_link) openPage(brand.deep_link, brand);
    else openProducts(brand);
  }
  return { page, openBrand, openPopularBrand };
}
