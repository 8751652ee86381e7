import { useDeferredValue } from 'react';
import { View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** Also while nothing stands below it. */
  isComplete: boolean;
}

/**
 * The first child of a scroll view, if it can grow until it is complete. What stands below it doesn't move then: the view
 * scrolls along.
 */
export const LateHead = ({ isComplete: _, ...rest }: Props) => <View {...rest} />;

const BELOW_HEAD = { minIndexForVisible: 1 };

/** The props of that scroll view. */
export const useLateHead = (isComplete: boolean) => ({
  maintainVisibleContentPosition: useDeferredValue(isComplete) ? undefined : BELOW_HEAD,
});
