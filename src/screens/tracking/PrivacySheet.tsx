import { KorHtmlWebView } from 'brisalde/components/blocks/KorHtmlWebView';
import { KorLoader } from 'brisalde/components/notices/KorLoader';
import { Sheet } from 'brisalde/components/Sheet';
import { TryAgain } from 'brisalde/components/notices/TryAgain';
import { i18n, t } from 'brisalde/i18n';
import { PRIVACY_POLICY_URL } from 'brisalde/api/content';
import { call } from 'brisalde/api/call';
import { staticPage, type StaticPage } from 'brisalde/domain/content/staticPage';
import { useEffect, useState } from 'react';

export function PrivacySheet({ onClose }: { onClose: () => void }) {
  const [page, setPage] = useState<StaticPage | 'loading' | 'failed'>('loading');
  useEffect(() => {
    if (page !== 'loading') return;
    call(PRIVACY_POLICY_URL(i18n.locale)).then(
      ({ data }) => setPage(staticPage(data) ?? 'failed'),
      () => setPage('failed'),
    );
  }, [page]);
  return (
    <Sheet title={t('privacy_policy')} isTall onClose={onClose}>
      {page === 'loading' ? (
        <KorLoader loading />
      ) : page === 'failed' ? (
        <TryAgain onPress={() => setPage('loading')} />
      ) : (
        <KorHtmlWebView htmlData={page.html} cssData={page.css} />
      )}
    </Sheet>
  );
}
