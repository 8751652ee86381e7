import { useEffect, useEffectEvent, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import chevronDownIcon from '../../../assets/images/chevronDown/chevronDown.png';
import type { BrowsedStore } from '../../domain/stores/collection';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { Icon } from '../Icon';
import { RadioMark } from '../RadioMark';
import { StoreFacts, StoreTitle } from './KorGetDirection';

type Store = BrowsedStore & { distance?: string };

interface RowProps {
  store: Store;
  isChosen: boolean;
  onPress: () => void;
}

const Row = ({ store, isChosen, onPress }: RowProps) => (
  <View style={[styles.row, isChosen && styles.chosen]}>
    <Pressable role="radio" aria-checked={isChosen} onPress={onPress} style={styles.head}>
      <RadioMark isSelected={isChosen} style={styles.mark} />
      <StoreTitle store={store} distance={store.distance} />
      <Icon source={chevronDownIcon} style={[styles.chevron, isChosen && styles.up]} />
    </Pressable>
    {isChosen && (
      <View style={styles.facts}>
        <StoreFacts store={store} />
      </View>
    )}
  </View>
);

interface Props {
  label: string;
  storeItems: Store[];
  /** The code of the expanded store. */
  chosen?: string;
  onChoose: (store: Store) => void;
}

/** A list of stores to choose from. The chosen one is expanded and scrolled into view. */
export function KorStoreSection({ label, storeItems, chosen, onChoose }: Props) {
  const list = useRef<FlatList<Store>>(null);
  const place = storeItems.findIndex(({ store_code }) => store_code === chosen);
  function showChosen() {
    if (place >= 0) list.current?.scrollToIndex({ index: place, viewPosition: 0.5 });
  }
  const follow = useEffectEvent(showChosen);
  useEffect(() => follow(), [place]);
  return (
    <FlatList
      ref={list}
      testID="brsd_korstoresection_component"
      role="radiogroup"
      aria-label={label}
      data={storeItems}
      extraData={chosen}
      keyExtractor={({ store_code }) => store_code}
      keyboardShouldPersistTaps="handled"
      // Phones report the size of the list before that of its rows, and without those nothing can be scrolled to.
      onLayout={() => setTimeout(showChosen)}
      // The row is not rendered yet, so its position is estimated.
      onScrollToIndexFailed={({ index, averageItemLength }) =>
        list.current?.scrollToOffset({ offset: index * averageItemLength })
      }
      contentContainerStyle={styles.list}
      renderItem={({ item }) => (
        <Row store={item} isChosen={item.store_code === chosen} onPress={() => onChoose(item)} />
      )}
    />
  );
}

const MARK = ofWidth(5);

const styles = StyleSheet.create({
  list: { paddingBottom: ofHeight(10) },
  row: { borderBottomWidth: 1, borderBottomColor: theme.price_border, backgroundColor: theme.white },
  chosen: { backgroundColor: theme.light_blue },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(3),
    minHeight: ofHeight(8),
    paddingHorizontal: GUTTER,
    paddingVertical: ofHeight(1.2),
  },
  mark: { width: MARK, height: MARK },
  chevron: { width: ofWidth(4), height: ofWidth(4) },
  up: { transform: [{ rotate: '180deg' }] },
  // Aligned with the logo above.
  facts: { paddingStart: GUTTER + MARK + ofWidth(3), paddingEnd: GUTTER, paddingBottom: ofHeight(1.8) },
});
