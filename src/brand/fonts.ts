import { family, fonts } from 'brisalde/theme/fonts';

// The entry file imports this before all else: style tables read the families while they are made.

fonts.replace({
  MirelSharpBold: family('MirelSharp-Bold', 'DroidArabicKufi-Bold', 'DroidKufi-Bold'),
  MirelSharpLight: family('MirelSharp-Light', 'DroidArabicKufi', 'DroidKufi-Regular'),
  MirelSharpRegular: family('MirelSharp-Regular', 'DroidArabicKufi', 'DroidKufi-Regular'),
});
