import type { ViewStyle } from 'react-native';
import { replaceable } from '../../replaceable';

interface Styles {
  /** The home page, below the phone's status bar. */
  MainContainer: ViewStyle;
  /** The container of a personalised banner. */
  DynamicContentView: ViewStyle;
}

/** The styles of content pages that a brand can replace. */
export const DiscoverStyle = replaceable<Styles>({ MainContainer: {}, DynamicContentView: {} });
