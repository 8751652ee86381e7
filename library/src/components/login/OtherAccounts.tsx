import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorSocialSignInButton } from '../buttons/KorSocialSignInButton';
import { KorSeparator } from '../forms/KorSeparator';
import { KorTitleText } from '../headers/KorTitleText';
import { t } from '../../i18n';
import { IS_IOS } from '../../platform/device';
import { Pressable } from '../../platform/Pressable';
import { hasPhoneFunctions } from '../../platform/standIns';
import { signInWith, type SocialService } from '../../services/login/socialSignIn';
import { ofHeight } from '../../theme/sizes';
import { BodyText_12, BodyText_12B } from '../../theme/text';
import { views } from '../../views';
import type { useSignInAttempt } from './useSignInAttempt';

const SERVICES: SocialService[] = IS_IOS ? ['facebook', 'google', 'apple'] : ['facebook', 'google'];

/** Explains that hiding the e-mail address creates a separate account. */
function AppleNote() {
  const [isWhole, showWhole] = useState(false);
  return (
    <View testID="brsd_applesignin_applenote">
      <BodyText_12 testID="brsd_applesignin_apple_sign_in_note_text">
        {t(isWhole ? 'apple_sign_in_full_note' : 'apple_sign_in_note')}
      </BodyText_12>
      <Pressable role="button" hitSlop={12} onPress={() => showWhole(!isWhole)} style={styles.more}>
        <BodyText_12B testID="brsd_applesignin_apple_showmore_text" style={styles.link}>
          {t(isWhole ? 'show_less' : 'show_more')}
        </BodyText_12B>
      </Pressable>
    </View>
  );
}

interface Props {
  signInBy: ReturnType<typeof useSignInAttempt>['signInBy'];
  /** On the registration page. */
  isNew?: boolean;
}

/** The buttons for signing in with an account of another service. */
export function OtherAccounts({ signInBy, isNew }: Props) {
  const Button = views.KorSocialSignInButton ?? KorSocialSignInButton;
  if (!hasPhoneFunctions()) return null;
  return (
    <>
      <KorTitleText
        testID={isNew ? 'sign_up_text' : 'sign_in_social_text'}
        label={t(isNew ? 'sign_up_with' : 'sign_in_with')}
      />
      <View style={styles.buttons}>
        {SERVICES.map((service) => (
          <Button
            key={service}
            testID={isNew ? 'brsd_register_socialsignin' : 'brsd_login_socialsignin'}
            loginType={service}
            isNew={isNew}
            onPress={() => void signInBy(() => signInWith(service, isNew ? 'Register' : 'Sign In'))}
          />
        ))}
        {IS_IOS && <AppleNote />}
      </View>
      <KorSeparator label={t('or')} />
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: ofHeight(1.5) },
  more: { alignSelf: 'flex-start' },
  link: { textDecorationLine: 'underline' },
});
