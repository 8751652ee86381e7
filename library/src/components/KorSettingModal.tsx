import { StyleSheet } from 'react-native';
import { t } from '../i18n';
import { Image } from '../platform/Image';
import { Pressable } from '../platform/Pressable';
import { lightTheme as theme } from '../theme/palettes';
import { GUTTER, ofWidth } from '../theme/sizes';
import { BodyText_13, BodyText_13B } from '../theme/text';
import { Sheet } from './Sheet';

interface Props {
  heading: string;
  message?: string;
  image?: number;
  onPressImage?: () => void;
  /** A second message below the image, such as the result of a check, in its own colour. */
  message1?: string;
  color?: string;
  bottomText?: string;
  buttonText?: string;
  /** Called by the button, and by everything else that closes the sheet. */
  onPress: () => void;
}

/** A sheet that asks for one thing, such as a finger on the sensor. */
export function KorSettingModal(props: Props) {
  const { heading, message, image, onPressImage, message1, color, bottomText, onPress } = props;
  const { buttonText = t('cancel') } = props;
  return (
    <Sheet title={heading} onClose={onPress}>
      {message && <BodyText_13 style={styles.text}>{message}</BodyText_13>}
      {image && (
        <Pressable role="button" aria-label={heading} onPress={onPressImage} style={styles.image}>
          <Image source={image} style={styles.picture} />
        </Pressable>
      )}
      {message1 && <BodyText_13 style={[styles.text, { color }]}>{message1}</BodyText_13>}
      {bottomText && <BodyText_13 style={styles.text}>{bottomText}</BodyText_13>}
      <Pressable role="button" onPress={onPress} style={styles.button}>
        <BodyText_13B
          isCapitalised
          testID="brsd_korcustommodal_appoinment_button_text"
          style={styles.buttonText}
        >
          {buttonText}
        </BodyText_13B>
      </Pressable>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  text: { marginHorizontal: GUTTER, marginBottom: 12, textAlign: 'center', color: theme.gray },
  image: { alignSelf: 'center', marginVertical: 12 },
  picture: { width: ofWidth(20), height: ofWidth(20) },
  button: { alignSelf: 'center', padding: 12 },
  buttonText: { textDecorationLine: 'underline', color: theme.btn_bg },
});
