import { View } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { KorLineItem } from '../../components/products/KorLineItem';
import { KorFlatListSecondary } from '../../components/stores/KorFlatListSecondary';
import { StoreBrowser } from '../../components/stores/StoreBrowser';
import { useStoreSearch } from '../../components/stores/useStoreSearch';
import type { CollectionStore } from '../../domain/stores/collection';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { openProduct } from '../../services/product';
import { findStores } from '../../services/stores';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';

function Product() {
  const navigation = useNavigation();
  const { pdpData, fullImageURL = '' } = useParams<'PdpClickCollectPage'>();
  if (!pdpData) return null;
  const offer = pdpData.promotions.at(-1);
  return (
    <View testID="brsd_pdpclick_korlineitem_component" style={styles.product}>
      <KorLineItem
        lineData={{
          ...pdpData,
          images: [{ url: fullImageURL }],
          promotions: offer && [{ text: offer.text }],
        }}
        itemCodeValue={pdpData.sku}
        onPressProduct={() => openProduct(pdpData, navigation)}
      />
    </View>
  );
}

/** The stores where orders can be collected, opened from a product. */
export default function PdpClickCollectPage() {
  useScreenReport(ScreenNames.ClickCollectPage);
  const navigation = useNavigation();
  const search = useStoreSearch<CollectionStore>({
    find: (_, show) => findStores(getMarketConfig()?.features?.pudo, show),
  });
  return (
    <StoreBrowser
      search={search}
      header={
        <>
          <KorPrimaryHeader back label={t('click_collect')} />
          <Product />
        </>
      }
      searchTitle={t('store_search')}
      renderList={(stores) => (
        <>
          <KorTitleText
            testID="brsd_pdpclick_korsecondarytitletext_component"
            label={t('collection_points').trim()}
            style={styles.title}
          />
          <KorFlatListSecondary
            testID="brsd_pdpclick_korflatlistsecondary_component"
            data={stores}
            onPressItem={(store) =>
              navigation.navigate('PdpStoreDetails', {
                storeData: { ...store, foundAround: search.centre },
              })
            }
          />
        </>
      )}
    />
  );
}

const styles = styleSet('PDPClickStyles', {
  product: { marginBottom: ofHeight(1.5), padding: GUTTER, backgroundColor: theme.white },
  title: { paddingHorizontal: GUTTER, paddingBottom: ofHeight(1.5) },
});
