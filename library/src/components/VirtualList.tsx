import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useState, type Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { IS_BROWSER } from '../platform/device';

interface Props<Item> extends FlashListProps<Item> {
  ref?: Ref<FlashListRef<Item>>;
}

/** Items are rendered up to this many pixels above and below the screen: FlashList's own defaults. */
const BUFFER = IS_BROWSER ? 500 : 250;

/** Marks the rows for the Tab key of browsers: see `keyPresses.web.ts`. */
const Row = (props: ViewProps) => <View {...props} {...{ dataSet: { row: '' } }} />;

/** A long list that renders only the items on the screen and near it. */
export function VirtualList<Item>(props: Props<Item>) {
  // The first paint doesn't wait for the items that can't be seen yet.
  const [isLoaded, setLoaded] = useState(false);
  return (
    <FlashList
      {...props}
      CellRendererComponent={IS_BROWSER ? Row : undefined}
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      drawDistance={isLoaded ? BUFFER : 0}
      onLoad={() => setLoaded(true)}
    />
  );
}
