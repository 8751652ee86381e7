import { KorCheckBoxStyle } from 'brisalde/components/forms/KorCheckBoxStyle';
import { DiscoverStyle } from 'brisalde/components/blocks/DiscoverStyle';
import { FlatListSecondaryStyle } from 'brisalde/components/stores/FlatListSecondaryStyle';
import { KorPrimaryHeaderStyle } from 'brisalde/components/headers/KorPrimaryHeaderStyle';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { GUTTER, ofHeight, ofWidth } from 'brisalde/theme/sizes';

export function applyBrandStyles() {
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
      marginHorizontal: GUTTER,
      backgroundColor: theme.light_blue,
    },
  });
}
