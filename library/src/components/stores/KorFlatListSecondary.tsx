import { FlatList, View } from 'react-native';
import { t } from '../../i18n';
import type { ChosenStore } from '../../state/stores';
import { KorRowBack } from '../rows/KorRowBack';
import { FlatListSecondaryStyle } from './FlatListSecondaryStyle';

interface Props {
  data: ChosenStore[];
  onPressItem: (store: ChosenStore) => void;
  testID?: string;
}

const Separator = () => <View style={FlatListSecondaryStyle.ItemSeperatorStyle} />;

/** A list of stores, each of which leads to its details. */
export const KorFlatListSecondary = ({ data, onPressItem, testID }: Props) => (
  <FlatList
    testID={testID}
    data={data}
    keyExtractor={({ store_code }) => store_code}
    keyboardShouldPersistTaps="handled"
    ItemSeparatorComponent={Separator}
    ListFooterComponent={Separator}
    renderItem={({ item, index }) => (
      <KorRowBack
        index={index}
        rowText={item.pudo_service ? t('aramex_collection_point') : item.store_name}
        subText={Number(item.distance) ? `${item.distance} ${t('km')}` : undefined}
        pudoData={item}
        onPress={() => onPressItem(item)}
      />
    )}
  />
);
