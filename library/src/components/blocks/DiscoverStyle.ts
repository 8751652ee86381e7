import type { ViewStyle } from 'react-native';
import { replaceable } from '../../replaceable';

interface Styles {
  /** Around a personalised banner. */
  DynamicContentView: ViewStyle;
}

/** What a brand may change about pages made of blocks. */
export const DiscoverStyle = replaceable<Styles>({ DynamicContentView: {} });
