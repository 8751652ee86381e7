import { call } from 'brisalde/api/call';
import { PRIVACY_POLICY_URL } from 'brisalde/api/content';
import { KorHtmlWebView } from 'brisalde/components/blocks/KorHtmlWebView';
import { Loaded } from 'brisalde/components/Loaded';
import { Sheet } from 'brisalde/components/Sheet';
import { useLoad } from 'brisalde/components/useLoad';
import { staticPage } from 'brisalde/domain/content/staticPage';
import { i18n, t } from 'brisalde/i18n';

export function PrivacySheet({ onClose }: { onClose: () => void }) {
  const page = useLoad(async () => staticPage((await call(PRIVACY_POLICY_URL(i18n.locale))).data));
  return (
    <Sheet title={t('privacy_policy')} isTall onClose={onClose}>
      <Loaded {...page}>
        {({ html, css }) => <KorHtmlWebView title={t('privacy_policy')} htmlData={html} cssData={css} />}
      </Loaded>
    </Sheet>
  );
}
