import { ScrollView } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { t } from '../../i18n';
import { Wrapper } from '../../theme/text';
import { KorOrviNewLaunchBanner } from './KorOrviNewLaunchBanner';
import { KorOrviTierBenefits } from './KorOrviTierBenefits';

/** Presents the loyalty programme to members and others. */
const LearnMorePage = () => (
  <Wrapper>
    <KorPrimaryHeader back label={t('orvi_rewards')} />
    <ScrollView showsVerticalScrollIndicator={false}>
      <KorOrviTierBenefits />
      <KorOrviNewLaunchBanner />
    </ScrollView>
  </Wrapper>
);

export default LearnMorePage;
