import { useEffect, useRef } from 'react';
import { getWebShopUrls } from '../../api/environments';
import { Inspriration_AdvanceList } from '../../api/shop';
import { useBlockActions } from '../../components/blocks/useBlockActions';
import { useContentPage } from '../../components/blocks/useContentPage';
import { contentViews } from '../../domain/content/contentWalk';
import { inspirationRules } from '../../domain/shop/inspirationRules';
import { i18n, t } from '../../i18n';
import { useFocusEffect, useParams } from '../../navigation';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { sendCurrentPage } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { AnalyticsTracker } from '../../services/analytics/tracker';

/** The first page of the magazine: its path, and its name in the content service. */
const START = 'advice';
const START_NAME = 'shop-advice-page';

export function useInspiration() {
  const { endpoint, lhnParam } = useParams<'Inspiration'>();
  const query = endpoint?.query.replace(/^\//, '') || START;
  const isOpened = useRef(false);
  useScreenReport(ScreenNames.InspirationAdvicePage);
  useFocusEffect(() => {
    // When the shopper returns to a page of the magazine, it is reported as the first page.
    sendCurrentPage(isOpened.current || query === START ? 'INSPIRATIONADVICE' : query);
    isOpened.current = true;
  });
  const page = useContentPage({
    kind: 'inspiration',
    endpoint: Inspriration_AdvanceList(i18n.locale, query),
  });
  const { content } = page;
  const isStart = query === START || content?.name === START_NAME;
  const title = isStart ? t('inspriration_advance_header').trim() : (content?.name ?? '');
  const isLoaded = !!content;
  usePageTrace('InspirationPage', isLoaded);
  useEffect(() => {
    if (isLoaded) AnalyticsTracker.trackScreenView(title);
  }, [isLoaded, title]);

  const hasMenu = !!lhnParam?.lhn_status;
  const menu = hasMenu && content ? content.lhn_tree : [];
  const rules = inspirationRules({ menu, shopAddresses: getWebShopUrls() });
  const views = content && contentViews(content.blocks, rules);
  return {
    title,
    actions: useBlockActions({ isOfMagazine: true, sideMenuItem: lhnParam }),
    page: { ...page, content: views },
  };
}
