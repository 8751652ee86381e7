import { ScrollView, StyleSheet, View } from 'react-native';
import pinIcon from '../../../assets/images/find-a-stores/ic-mirel-stores.png';
import inspirationIcon from '../../../assets/images/inspiration/ic-inspiration.png';
import ordersIcon from '../../../assets/images/orders/ic-mirel-orders.png';
import settingsIcon from '../../../assets/images/settings-button/settings.png';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Boundary } from '../../components/Boundary';
import { useRefreshControl } from '../../components/Loaded';
import KorOrviDiscoverBanner from '../../components/loyalty/KorOrviDiscoverBanner';
import { useReviewSetting } from '../../components/reviews/useReviewSetting';
import { KorFeatureLinkList } from '../../components/rows/KorFeatureLinkList';
import { KorRowWithImage } from '../../components/rows/KorRowWithImage';
import { NavigationRowList } from '../../components/rows/NavigationRowList';
import { fullNameOf } from '../../domain/account/customer';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { getCustomer } from '../../state/account';
import { hasReviews } from '../../state/app';
import { useAppSelector } from '../../state/hooks';
import { hasSocialSignIn, isGuestUser } from '../../state/login';
import { getLoyaltyView } from '../../state/loyalty/status';
import { hasOrvi } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_13, BodyText_20B, Wrapper } from '../../theme/text';
import { useAccount } from './useAccount';

function Features({ isGuest }: { isGuest: boolean }) {
  const features = [
    ...(isGuest ? [] : [{ name: t('my_Orders'), img: ordersIcon, route: 'MyOrders' } as const]),
    { name: t('inspriration_advance_header'), img: inspirationIcon, route: 'Inspiration' } as const,
    { name: t('find_store'), img: pinIcon, route: 'FindStorePage' } as const,
  ];
  return <KorFeatureLinkList data={features} />;
}

/** The shopper's loyalty card, or an invitation to get one. */
const LoyaltyCard = () =>
  useAppSelector(hasOrvi) && (
    <Boundary>
      <KorOrviDiscoverBanner host="account" />
    </Boundary>
  );

/** Opens the member's page of the loyalty programme. */
function OrviRow() {
  const navigation = useNavigation();
  const isAvailable = useAppSelector(hasOrvi);
  const view = useAppSelector(getLoyaltyView('rewards'));
  if (!isAvailable || view === 'leave') return null;
  return (
    <KorRowWithImage
      testID="bsrd_MyOrvi"
      label={t('my_orvi')}
      colour={theme.orviPurpleMedium}
      onPress={() => navigation.navigate('KorOrviMyOrviPage')}
    />
  );
}

function Member() {
  const customer = useAppSelector(getCustomer);
  const writesReviews = useReviewSetting(hasReviews);
  const hasNoPassword = useAppSelector(hasSocialSignIn);
  return (
    <>
      <LoyaltyCard />
      <BodyText_20B testID="bsrd_sign_in_social_text" role="heading" style={styles.name}>
        {fullNameOf(customer)}
      </BodyText_20B>
      <Features isGuest={false} />
      <OrviRow />
      <NavigationRowList
        data={[
          { name: t('my_details'), route: 'MyDetailsPage', testID: 'bsrd_mydetails' },
          { name: t('payment_cards'), route: 'PaymentCards', testID: 'bsrd_PaymentCards' },
          { name: t('address_book'), route: 'AddrerssBook', testID: 'bsrd_AddrerssBook' },
          ...(writesReviews
            ? [{ name: t('my_reviews'), route: 'MyReviews' as const, testID: 'qxn_Reviews' }]
            : []),
          ...(hasNoPassword
            ? []
            : [
                {
                  name: t('change_password'),
                  route: 'ChangePassword' as const,
                  testID: 'bsrd_Changepassword',
                },
              ]),
        ]}
      />
    </>
  );
}

function Guest({ signIn, register }: { signIn: () => void; register: () => void }) {
  return (
    <>
      <View style={styles.entrance}>
        <BodyText_13 testID="brsd_myaccount_sign_into_save_text" style={styles.invitation}>
          {t('sign_into_save')}
        </BodyText_13>
        <PrimaryButton testID="bsrd_sign_in_button" isActive text={t('sign_in_button')} onPress={signIn} />
        <PrimaryButton testID="bsrd_register_button" text={t('create_a_new_account')} onPress={register} />
      </View>
      <LoyaltyCard />
      <Features isGuest />
    </>
  );
}

/** The first page of the tab "My Mirel". */
export default function Myaccount() {
  useScreenReport(ScreenNames.MyAccountPage);
  const isGuest = useAppSelector(isGuestUser);
  const { page, openSettings, signIn, register } = useAccount();
  const refreshControl = useRefreshControl(page);
  return (
    <Wrapper>
      <KorPrimaryHeader
        label={t('myAccount')}
        rightImage={settingsIcon}
        rightLabel={t('app_settings')}
        onRightPress={openSettings}
      />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        refreshControl={refreshControl}
        contentContainerStyle={styles.page}
      >
        {isGuest ? <Guest signIn={signIn} register={register} /> : <Member />}
        <NavigationRowList
          data={[
            {
              name: t('about_us'),
              route: 'StaticPages',
              params: { URI: 'about-us' },
              testID: 'bsrd_aboutus',
            },
            { name: t('customer_service'), route: 'CustomerService', testID: 'bsrd_customerservice' },
            { name: t('follow_us'), route: 'FollowUs', testID: 'bsrd_FollowUs' },
          ]}
        />
      </ScrollView>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { gap: ofHeight(3), paddingTop: ofHeight(2), paddingBottom: ofHeight(4) },
  name: { marginHorizontal: GUTTER, textAlign: 'center', letterSpacing: 1, color: theme.primary },
  entrance: { gap: ofHeight(2), marginHorizontal: GUTTER },
  invitation: { textAlign: 'center', color: theme.subheader },
});
