import { KorCheckBoxStyle } from 'brisalde/components/KorCheckBox/styles';
import { DiscoverStyle } from 'brisalde/components/ContentBlock/styles';
import { FlatListSecondaryStyle } from 'brisalde/components/KorFlatListSecondary/styles';
import { KorPrimaryHeaderStyle } from 'brisalde/components/KorPrimaryHeader/styles';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofHeight, ofWidth } from 'brisalde/theme/sizes';

export function changeComponents() {
  KorPrimaryHeaderStyle.replace({ QuantityText: { marginTop: ofWidth(1.5) } });
  KorCheckBoxStyle.replace({
    MainView: ({ checked, isFromRegister }) => ({
      backgroundColor: isFromRegister ? theme.app_background : checked ? theme.selectionBox : theme.white,
    }),
  });
  DiscoverStyle.replace({
    DynamicContentView: { marginTop: ofHeight(1.27), marginHorizontal: ofWidth(3.27) },
  });
  FlatListSecondaryStyle.replace({
    ItemSeperatorStyle: {
      height: 0.5,
      marginHorizontal: ofWidth(4.27),
      backgroundColor: theme.light_blue,
    },
  });
}
