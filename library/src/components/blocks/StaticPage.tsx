import { useState } from 'react';
import { STATICPAGES_URL } from '../../api/content';
import { request } from '../../api/request';
import { headingOf } from '../../domain/content/informationPages';
import { staticPage } from '../../domain/content/staticPage';
import { i18n, t } from '../../i18n';
import { views } from '../../views';
import { Loaded } from '../Loaded';
import { useLoad } from '../useLoad';
import { KorHtmlWebView } from './KorHtmlWebView';

/** Loads an information page by its key, and returns it with its heading. */
export function useStaticPage(key: string, endpoint = STATICPAGES_URL(i18n.locale, key)) {
  const page = useLoad(() => request(endpoint, staticPage));
  const [title, setTitle] = useState('');
  const name = page.content?.name;
  const known = headingOf(key, { title, name });
  return { page, heading: known ? t(known) : title || name || '', onTitle: setTitle };
}

type Props = ReturnType<typeof useStaticPage> & { onLink: (href: string) => void };

/** The content of an information page. Its heading is shown in the header of the screen or sheet around it. */
export function StaticPage({ page, heading, onTitle, onLink }: Props) {
  const Html = views.KorHtmlWebView ?? KorHtmlWebView;
  return (
    <Loaded {...page}>
      {({ html, css }) => (
        <Html title={heading} htmlData={html} cssData={css} onTitle={onTitle} onLink={onLink} />
      )}
    </Loaded>
  );
}
