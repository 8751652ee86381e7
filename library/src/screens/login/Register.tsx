import { KorClickableText } from '../../components/buttons/KorClickableText';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { leaveSignIn } from '../../services/login/signIn';
import { BodyText_13, Wrapper } from '../../theme/text';
import { RegistrationForm } from '../../components/login/RegistrationForm';
import { styles } from './styles';
import { useRegistration } from '../../components/login/useRegistration';

export default function Register() {
  useScreenReport(ScreenNames.RegistrationPage);
  usePageTrace('SignupPage', true);
  const navigation = useNavigation();
  const origin = useParams<'Register'>();
  const registration = useRegistration({
    from: origin.from,
    onRegistered: (email) => navigation.navigate('EmailVerificationPage', { ...origin, email }),
    onSignedIn: () => leaveSignIn(origin, navigation),
  });
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('title_register')} />
      <RegistrationForm
        {...registration}
        introduction={
          <BodyText_13 style={styles.text}>{t('view_your_orders_and_update_your_details')}</BodyText_13>
        }
      >
        <KorClickableText
          testID="register_back_to_signin_clickable_text"
          label={t('back_to_sign_in')}
          to={{ route: 'Login' }}
          underLine
        />
      </RegistrationForm>
    </Wrapper>
  );
}
