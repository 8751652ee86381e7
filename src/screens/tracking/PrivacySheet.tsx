import { KorHtmlWebView } from 'brisalde/components/KorHtmlWebView/KorHtmlWebView';
import { KorLoader } from 'brisalde/components/KorLoader/KorLoader';
import { Sheet } from 'brisalde/components/Sheet/Sheet';
import { TryAgain } from 'brisalde/components/TryAgain/TryAgain';
import { i18n, t } from 'brisalde/i18n';
import { PRIVACY_POLICY_URL } from 'brisalde/services/endpoints/content';
import { request } from 'brisalde/services/request';
import { useEffect, useState } from 'react';

interface StaticPage {
  html: string;
  css: string;
}

export function PrivacySheet({ onClose }: { onClose: () => void }) {
  const [page, setPage] = useState<StaticPage | 'loading' | 'failed'>('loading');
  useEffect(() => {
    if (page !== 'loading') return;
    request<StaticPage>(PRIVACY_POLICY_URL(i18n.locale), 'GET').then(
      ({ response }) => setPage(response.data),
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
