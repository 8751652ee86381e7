import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorOrviCheckoutSpendBanner } from '../../components/loyalty/KorOrviCheckoutSpendBanner';
import { KorOrviLinkCardPrompt } from '../../components/loyalty/KorOrviLinkCardPrompt';
import { KorOrviMyAccountBannerPoints } from '../../components/loyalty/KorOrviMyAccountBannerPoints';
import { useMembership } from '../../components/loyalty/useMembership';
import { t, textOf } from '../../i18n';
import { useFocusEffect, useNavigation } from '../../navigation';
import { useAppSelector } from '../../state/hooks';
import { getLoyaltyView } from '../../state/loyalty/status';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_14, Wrapper } from '../../theme/text';
import { KorOrviRewardTransaction } from './KorOrviRewardTransaction';
import { KorOrviTabButton } from './KorOrviTabButton';
import { KorOrviTierBenefits } from './KorOrviTierBenefits';
import { KorOrviTierSlider } from './KorOrviTierSlider';

/** The member's card, and the progress towards the next tier. */
function Membership() {
  const { member, tier, next, progress } = useMembership();
  return (
    <>
      <KorOrviMyAccountBannerPoints member={member} tier={tier} />
      {next && progress && (
        <View style={styles.progress}>
          <KorOrviTierSlider tier={tier} next={next} percent={progress.percent} />
          {progress.pointsNeeded !== undefined && (
            <BodyText_14 style={styles.text}>
              <BodyText_14 style={styles.here}>{t('you_are_here')}</BodyText_14> {t('earn_more')}{' '}
              <BodyText_14 style={styles.figure}>{progress.pointsNeeded}</BodyText_14> {t('pts')}{' '}
              {t('orvi_to_reach')} {textOf(next)} {t('orvi_status_small')}
            </BodyText_14>
          )}
        </View>
      )}
      <KorOrviCheckoutSpendBanner />
    </>
  );
}

function Rewards() {
  const [showsBenefits, setShowsBenefits] = useState(false);
  return (
    <>
      <Membership />
      <View role="tablist" style={styles.tabs}>
        <KorOrviTabButton
          label={t('rewards_activity')}
          isSelected={!showsBenefits}
          onPress={() => setShowsBenefits(false)}
        />
        <KorOrviTabButton
          label={t('loyalty_benifits')}
          isSelected={showsBenefits}
          onPress={() => setShowsBenefits(true)}
        />
      </View>
      {showsBenefits ? <KorOrviTierBenefits /> : <KorOrviRewardTransaction />}
    </>
  );
}

/** The member's points, transactions and benefits. The page closes for guests, and for customers without a card. */
export default function KorOrviMyOrviPage() {
  const navigation = useNavigation();
  const view = useAppSelector(getLoyaltyView('rewards'));
  const mustClose = view === 'leave';
  useFocusEffect(() => {
    if (mustClose) navigation.navigate('Myaccount');
  });
  useEffect(() => {
    if (mustClose) navigation.navigate('Myaccount');
  }, [mustClose, navigation]);
  return (
    <Wrapper colour={theme.app_background_orvi}>
      <KorPrimaryHeader back label={t('orvi_rewards')} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {view === 'rewards' && <Rewards />}
        {view === 'linkCard' && (
          <>
            <KorOrviLinkCardPrompt />
            <KorOrviTierBenefits />
          </>
        )}
      </ScrollView>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingVertical: 12 },
  progress: { gap: 12, marginHorizontal: GUTTER },
  text: { textAlign: 'center', fontFamily: fontsOrvi.OrviRegular, color: theme.orviGray85 },
  here: { fontFamily: fontsOrvi.OrviPTSansBold, color: theme.orviPromoBlue },
  figure: { fontFamily: fontsOrvi.OrviRegularNumber, color: theme.orviGray85 },
  tabs: { flexDirection: 'row', gap: 12, marginHorizontal: GUTTER, marginBottom: ofWidth(2) },
});
