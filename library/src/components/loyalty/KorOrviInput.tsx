import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_12 } from '../../theme/text';
import { KorValidatedTextInput } from '../forms/KorValidatedTextInput';

/** A text field in the style of the loyalty programme. */
export function KorOrviInput({ title, ...field }: ComponentProps<typeof KorValidatedTextInput>) {
  return (
    <View>
      {title && <BodyText_12 style={orviField.title}>{title}</BodyText_12>}
      <KorValidatedTextInput
        aria-label={title}
        {...field}
        boxStyle={[orviField.box, field.error !== undefined && orviField.wrong]}
        style={orviField.text}
      />
    </View>
  );
}

/** The styles of a field, also for fields that aren't text fields. */
export const orviField = StyleSheet.create({
  title: { fontFamily: fontsOrvi.OrviLight, color: theme.orviGray },
  box: {
    height: fontResize(42),
    paddingHorizontal: ofWidth(1),
    borderWidth: 0,
    borderBottomWidth: 2,
    borderColor: theme.orviGreen,
    backgroundColor: theme.InputBg,
  },
  wrong: { borderColor: theme.alert },
  text: { fontFamily: fontsOrvi.OrviTextInput, fontSize: fontResize(14) },
});
