import { KorCheckBoxStyle } from 'brisalde/components/KorCheckBox/styles';
import { FlatListSecondaryStyle } from 'brisalde/components/KorFlatListSecondary/styles';
import { KorPrimaryHeaderStyle } from 'brisalde/components/KorPrimaryHeader/styles';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofWidth } from 'brisalde/theme/sizes';

export function changeComponents() {
  KorPrimaryHeaderStyle.replace({ QuantityText: { marginTop: ofWidth(1.5) } });
  KorCheckBoxStyle.replace({
    MainView: ({ checked, isFromRegister }) => ({
      backgroundColor: isFromRegister ? theme.app_background : checked ? theme.selectionBox : theme.white,
    }),
  });
  FlatListSecondaryStyle.replace({
    ItemSeperatorStyle: {
      height: 0.5,
      marginHorizontal: ofWidth(4.27),
      backgroundColor: theme.light_blue,
    },
  });
}
