import type { TextStyle } from 'react-native';
import { replaceable } from '../../replaceable';
import { ofWidth } from '../../theme/sizes';

interface Styles {
  QuantityText: TextStyle;
}

export const KorPrimaryHeaderStyle = replaceable<Styles>({
  QuantityText: { marginTop: ofWidth(1.5), marginEnd: ofWidth(2.5) },
});
