import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useState, type Ref } from 'react';
import { IS_BROWSER } from '../platform/device';

interface Props<Item> extends FlashListProps<Item> {
  ref?: Ref<FlashListRef<Item>>;
}

/** Items are rendered up to this many pixels above and below the screen: FlashList's own defaults. */
const BUFFER = IS_BROWSER ? 500 : 250;

/** A long list that renders only the items on the screen and near it. */
export function VirtualList<Item>(props: Props<Item>) {
  // The first paint doesn't wait for the items that can't be seen yet.
  const [isLoaded, setLoaded] = useState(false);
  return (
    <FlashList
      {...props}
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      drawDistance={isLoaded ? BUFFER : 0}
      onLoad={() => setLoaded(true)}
    />
  );
}
