import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { views } from '../../views';

interface Props {
  color: string;
  style: StyleProp<ViewStyle>;
}

/** Shows that the action of a button is running. */
export function ButtonSpinner(props: Props) {
  const Drawn = views.ButtonSpinner ?? ActivityIndicator;
  return <Drawn aria-hidden {...props} />;
}
