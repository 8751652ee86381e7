import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import faceIcon from '../../../assets/images/fingerprint/face-id-white.png';
import fingerIcon from '../../../assets/images/fingerprint/fingerprintBlue.png';
import { t } from '../../i18n';
import { biometricKind } from '../../platform/biometrics';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';

/** The button that signs in by face or fingerprint. */
export function KorBiometric({ onPress }: { onPress: () => void }) {
  const [isFace, setFace] = useState(false);
  useEffect(() => void biometricKind().then((kind) => setFace(kind === 'Face ID')), []);
  return (
    <Pressable role="button" onPress={onPress} style={styles.button}>
      <Icon
        testID="brsd_korbiometric_bioimg"
        source={isFace ? faceIcon : fingerIcon}
        style={styles.picture}
      />
      <BodyText_13 testID="brsd_korbiometric_desc_text" style={styles.text}>
        {t(isFace ? 'sign_in_with_face_id' : 'sign_in_with_finger_print')}
      </BodyText_13>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', alignItems: 'center', gap: ofHeight(1) },
  picture: { width: ofWidth(20), height: ofHeight(10) },
  text: { textAlign: 'center', color: theme.btn_bg },
});
