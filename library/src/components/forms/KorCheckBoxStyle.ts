import type { ViewStyle } from 'react-native';
import { replaceable } from '../../replaceable';
import { lightTheme as theme } from '../../theme/palettes';

export interface Look {
  checked: boolean;
  isFromRegister?: boolean;
}

export const KorCheckBoxStyle = replaceable({
  MainView: (_: Look): ViewStyle => ({ backgroundColor: theme.white }),
});
