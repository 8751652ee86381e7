import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../navigation';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getLoyaltyView } from '../../state/loyalty/status';
import { AccountJoinCard } from './AccountJoinCard';
import { JoinCard } from './JoinCard';
import { KorOrviAppStoreBanner } from './KorOrviAppStoreBanner';
import { KorOrviLinkCardPrompt } from './KorOrviLinkCardPrompt';
import { KorOrviMemberBanner } from './KorOrviMemberBanner';
import { KorOrviMyAccountBannerPoints } from './KorOrviMyAccountBannerPoints';
import { useLoyaltySheets } from './useLoyaltySheets';
import { useMembership } from './useMembership';

function AccountCard() {
  const { member, tier } = useMembership();
  return <KorOrviMyAccountBannerPoints member={member} tier={tier} />;
}

interface Props {
  host: 'home' | 'account';
}

/**
 * Invites the shopper to join or to link a card. It disappears, with its open sheet, once the shopper is a member, and on the
 * account page also when a card is found for them.
 */
function Invitation({ host }: Props) {
  const navigation = useNavigation();
  const isGuest = useAppSelector(isGuestUser);
  const { join, link, sheet } = useLoyaltySheets();
  return (
    <>
      {host === 'account' && !isGuest ? (
        <AccountJoinCard onJoin={join} onLink={() => link()} />
      ) : (
        <JoinCard
          isGuest={isGuest}
          onJoin={join}
          onLink={() => link()}
          onLearnMore={() =>
            navigation.navigate(host === 'account' ? 'MyAccountLearnMorePage' : 'LearnMorePage')
          }
        />
      )}
      {sheet}
    </>
  );
}

function Banner({ host }: Props) {
  const navigation = useNavigation();
  const view = useAppSelector(getLoyaltyView(host));
  switch (view) {
    case 'join':
      return <Invitation host={host} />;
    case 'linkCard':
      return <KorOrviLinkCardPrompt />;
    case 'member':
      return <KorOrviMemberBanner openRewards={() => navigation.navigate('KorDiscoverOrviMyOrviPage')} />;
    case 'points':
      return <AccountCard />;
    case 'app':
      return <KorOrviAppStoreBanner />;
  }
}

/** The shopper's loyalty card, or how to get one. */
const KorOrviDiscoverBanner = ({ host }: Props) => (
  <View style={host === 'home' && styles.block}>
    <Banner host={host} />
  </View>
);

export default KorOrviDiscoverBanner;

// `LandingBanner` reserves the same height for each card, and shorter cards grow to fill it.
const styles = StyleSheet.create({ block: { flexGrow: 1, marginTop: 20 } });
