import { View } from 'react-native';
import { DetailsPanel } from '../../components/orders/KorDeliveryInfo';
import { StoreTitle } from '../../components/stores/KorGetDirection';
import { useStoreAddress } from '../../components/stores/useStoreAddress';
import { formatMobNumber } from '../../domain/phoneNumbers';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { openStoreChoice, openCollectorForm } from '../../services/stores';
import { getCheckout } from '../../state/checkout';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { AddRow } from './AddRow';
import { styles } from './styles';

/** The store in which the order is collected, and who collects it. */
export function Collection() {
  const navigation = useNavigation();
  const { collector } = useAppSelector(getCheckout);
  const address = useStoreAddress(collector?.storeData);
  const market = useAppSelector(getMarketConfig);
  const choose = () => openStoreChoice(navigation);
  if (!collector) return <AddRow text="select_your_prefered" onPress={choose} />;
  const { storeData, fullName, mobileNo } = collector;
  return (
    <>
      <DetailsPanel
        head={
          <View style={styles.store}>
            <StoreTitle store={storeData} />
          </View>
        }
        lines={[undefined, address]}
        link={t('change')}
        onPressLink={choose}
      />
      <DetailsPanel
        lines={[t('collection_by'), fullName, formatMobNumber(market?.countryCode ?? '', mobileNo)]}
        link={t('address_book_edit')}
        onPressLink={() => openCollectorForm(navigation)}
      />
    </>
  );
}
