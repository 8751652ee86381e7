import { StyleSheet } from 'react-native';
import appleLogo from '../../../assets/images/apple/apple-logo.png';
import facebookLogo from '../../../assets/images/facebook/f-icon.png';
import googleLogo from '../../../assets/images/google/google-g-logo.png';
import { t, type TextKey } from '../../i18n';
import { Image } from '../../platform/Image';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13B } from '../../theme/text';

interface Look {
  icon: number;
  labels: readonly [TextKey, TextKey];
  fill: string;
  letters: string;
  /** The test identifiers of the button and its parts. */
  ids?: { button: string; icon: string; label: string };
}

const LOOKS: Record<'facebook' | 'google' | 'apple', Look> = {
  facebook: {
    icon: facebookLogo,
    labels: ['facebook_sigin', 'facebook_signup'],
    fill: theme.FacebookBg,
    letters: theme.InputSocialBg,
  },
  google: {
    icon: googleLogo,
    labels: ['google_signin', 'google_signup'],
    fill: theme.InputSocialBg,
    letters: theme.FacebookText,
  },
  apple: {
    icon: appleLogo,
    labels: ['apple_signin', 'apple_btn_signup'],
    fill: theme.AppleBg,
    letters: theme.AppleText,
    ids: {
      button: 'brsd_applesignin_AppleButton',
      icon: 'brsd_applesignin_SocialIconapple_image',
      label: 'brsd_applesignin_apple_signin_text',
    },
  },
};

interface Props {
  loginType: keyof typeof LOOKS;
  /** For registration instead of sign-in. */
  isNew?: boolean;
  onPress: () => void;
  testID?: string;
}

/** The button that signs in with Facebook, Google or Apple, in the colours of that service. */
export function KorSocialSignInButton({ loginType, isNew, onPress, testID }: Props) {
  const { icon, labels, fill, letters, ids } = LOOKS[loginType];
  const border = loginType === 'google' ? theme.AppleBg : fill;
  return (
    <Pressable
      testID={ids?.button ?? testID}
      role="button"
      onPress={onPress}
      style={[styles.button, { backgroundColor: fill, borderColor: border }]}
    >
      <Image testID={ids?.icon} source={icon} style={styles.icon} aria-hidden />
      <BodyText_13B testID={ids?.label} style={[styles.label, { color: letters }]}>
        {t(labels[isNew ? 1 : 0])}
      </BodyText_13B>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: ofHeight(7),
    paddingHorizontal: ofWidth(4),
    paddingVertical: ofHeight(1),
    borderWidth: 1,
    borderRadius: 4,
  },
  icon: { width: ofWidth(6), height: ofWidth(6) },
  label: { flex: 1, marginEnd: ofWidth(6), textAlign: 'center' },
});
