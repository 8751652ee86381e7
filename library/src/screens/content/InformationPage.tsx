import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SIMPLE_URL } from '../../api/content';
import { KorStaticPageModal } from '../../components/blocks/KorStaticPageModal';
import { StaticPage, useStaticPage } from '../../components/blocks/StaticPage';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { LoadingCover } from '../../components/notices/LoadingCover';
import { i18n, t } from '../../i18n';
import { useNavigation, useParams, useRouteName } from '../../navigation';
import { WebPage } from '../../components/WebPage';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { pageVisit, useMonitoringView } from '../../services/analytics/screenNames';
import { followPageLink } from '../../services/pageLinks';
import { Wrapper } from '../../theme/text';
import { PAGES } from './pages';

function usePageReport(page: string) {
  const { view = page, visit, pageView } = PAGES[useRouteName()] ?? {};
  useMonitoringView(view);
  useEffect(() => {
    if (visit) pageVisit(visit);
    if (pageView) callDYPageViewEvent(pageView, 'OTHER');
  }, [visit, pageView]);
}

/** A page of the content service, by its key or by its path in the back end. */
function ServicePage({ page }: { page: string }) {
  const navigation = useNavigation();
  const { heading, headerID, openAddress } = PAGES[useRouteName()] ?? {};
  const content = useStaticPage(page, page.startsWith('/') ? SIMPLE_URL(i18n.locale, page) : undefined);
  const [showsSizeGuide, setShowsSizeGuide] = useState(false);
  usePageReport(page);

  const follow = (href: string) =>
    followPageLink(href, {
      openScreen: ({ route, params }) => navigation.navigate(route, params),
      openSizeGuide: () => setShowsSizeGuide(true),
      openAddress,
    });
  return (
    <Wrapper>
      <KorPrimaryHeader testID={headerID} back label={heading ? t(heading) : content.heading} />
      <StaticPage {...content} onLink={follow} />
      {showsSizeGuide && <KorStaticPageModal URI="size-guide" onClose={() => setShowsSizeGuide(false)} />}
    </Wrapper>
  );
}

/** The terms of the loyalty programme, which are on the programme's own website. */
function ProgrammePage({ url }: { url: string }) {
  const [isLoaded, setLoaded] = useState(false);
  usePageReport(url);
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('App_terms_condition')} />
      <View style={styles.page}>
        <WebPage
          title={t('App_terms_condition')}
          url={url}
          onLoad={() => setLoaded(true)}
          style={styles.page}
        />
        {!isLoaded && <LoadingCover />}
      </View>
    </Wrapper>
  );
}

/** Shows any information page. A link to another one changes the parameters of the route, and that page is loaded. */
export default function InformationPage() {
  const { URI, url, fromPage }: { URI?: string; url?: string; fromPage?: string } = useParams<
    'StaticPages' | 'TermsandConditions'
  >();
  const ofRoute = PAGES[useRouteName()]?.page ?? '';
  if (fromPage === 'OrviSignup' && /^https?:/i.test(url ?? '')) return <ProgrammePage url={url!} />;
  const page = URI || url || ofRoute;
  return <ServicePage key={page} page={page} />;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
