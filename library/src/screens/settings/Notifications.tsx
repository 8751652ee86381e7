import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { t } from '../../i18n';
import { Wrapper } from '../../theme/text';

export default function Notifications() {
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('notifications')} />
    </Wrapper>
  );
}
