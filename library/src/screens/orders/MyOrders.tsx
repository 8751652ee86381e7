import { View } from 'react-native';
import searchIcon from '../../../assets/images/search/search-light.png';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorDropDown } from '../../components/forms/KorDropDown';
import { TextField } from '../../components/forms/TextField';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Icon } from '../../components/Icon';
import { Loaded, useRefreshControl } from '../../components/Loaded';
import { KorGenericError } from '../../components/notices/KorGenericError';
import { KorLoader } from '../../components/notices/KorLoader';
import { TryAgain } from '../../components/notices/TryAgain';
import { VirtualList } from '../../components/VirtualList';
import { titleOf } from '../../domain/orders/list';
import type { OrderLabel } from '../../domain/orders/status';
import { t } from '../../i18n';
import { BodyText_13, BodyText_16, Wrapper } from '../../theme/text';
import { KorOrderItem } from './KorOrderItem';
import { listStyles as styles } from './styles';
import { useMyOrders } from './useMyOrders';

type Search = ReturnType<typeof useMyOrders>['search'];

function OrderSearch({ text, setText, label, setLabel, labels }: Search & { labels: OrderLabel[] }) {
  const all = { value: undefined, label: t('all_orders') };
  return (
    <View style={styles.search}>
      <TextField
        testID="brsd_SearchTextInput"
        title={t('search_by_products')}
        placeholder={t('search_order')}
        value={text}
        onChangeText={setText}
        autoCorrect={false}
        returnKeyType="done"
        end={<Icon source={searchIcon} style={styles.icon} />}
      />
      <View style={styles.filter}>
        <BodyText_13 style={styles.label}>{t('displaying')}</BodyText_13>
        <KorDropDown<OrderLabel | undefined>
          testID="brsd_myorders_kordropdown_component"
          title={t('displaying')}
          placeholder={t(label ?? 'all_orders')}
          data={[all, ...labels.map((value) => ({ value, label: t(value) }))]}
          onItemSelected={setLabel}
          dropDownStyle={styles.menu}
        />
      </View>
    </View>
  );
}

interface NoOrdersProps {
  message: string;
  button: string;
  onPress: () => void;
}

/** Shown in place of the list to guests and to customers without orders. */
function NoOrders({ message, button, onPress }: NoOrdersProps) {
  return (
    <View style={styles.empty}>
      <BodyText_16 style={styles.emptyText}>{message}</BodyText_16>
      <PrimaryButton testID="EnglishLanguageButton" isActive text={button} onPress={onPress} />
    </View>
  );
}

export default function MyOrders() {
  const { isGuest, load, isReloading, found, titles, labels, search, open, goShopping, signIn } =
    useMyOrders();
  const refreshControl = useRefreshControl({ ...load, isLoading: isReloading });
  const isFilled = !!load.content?.length;
  const rest = load.hasFailed ? (
    <TryAgain onPress={load.load} />
  ) : (
    <View style={styles.more}>{load.isLoading && <KorLoader loading />}</View>
  );
  const empty = (
    <NoOrders
      message={t('you_have_no_order_to_display').trim()}
      button={t('go_shopping')}
      onPress={goShopping}
    />
  );
  const header = <KorPrimaryHeader back label={t('my_Orders')} />;
  if (isGuest) {
    return (
      <Wrapper>
        {header}
        <NoOrders message={t('sign_into_save')} button={t('sign_in_button')} onPress={signIn} />
      </Wrapper>
    );
  }
  return (
    <Wrapper>
      {header}
      <VirtualList
        testID="brsd_myorders_flatlist_component"
        data={found}
        keyExtractor={({ increment_id }) => increment_id}
        renderItem={({ item }) => (
          <KorOrderItem
            data={item}
            name={titleOf(item, titles)}
            onPress={() => open(item, false)}
            onPressCancelledItm={() => open(item, true)}
          />
        )}
        refreshControl={refreshControl}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={isFilled ? <OrderSearch {...search} labels={labels} /> : null}
        ListEmptyComponent={
          isFilled && !load.isLoading ? (
            <KorGenericError ErrorType="noresults_message" searchText={search.text} />
          ) : null
        }
        ListFooterComponent={isFilled ? rest : <Loaded {...load} empty={empty} />}
      />
    </Wrapper>
  );
}
