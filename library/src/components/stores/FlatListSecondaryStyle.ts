import type { ViewStyle } from 'react-native';
import { replaceable } from '../../replaceable';
import { lightTheme as theme } from '../../theme/palettes';

interface Styles {
  ItemSeperatorStyle: ViewStyle;
}

/** The styles of the list of stores. */
export const FlatListSecondaryStyle = replaceable<Styles>({
  ItemSeperatorStyle: { height: 1, backgroundColor: theme.white },
});
