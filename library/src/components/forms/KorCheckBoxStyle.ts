import type { ImageStyle, ViewStyle } from 'react-native';
import { replaceable } from '../../replaceable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';

export interface Look {
  checked: boolean;
  isFromRegister?: boolean;
}

interface Styles {
  MainView: (look: Look) => ViewStyle;
  CheckboxImage: ImageStyle;
}

export const KorCheckBoxStyle = replaceable<Styles>({
  MainView: () => ({ backgroundColor: theme.white }),
  CheckboxImage: { width: ofWidth(6), height: ofWidth(6) },
});
