import { useEffect, useMemo } from 'react';
import { useBlockActions } from '../../components/blocks/useBlockActions';
import { FIRST_BLOCKS } from '../../components/blocks/useGradualBlocks';
import { useReconnect } from '../../components/useReconnect';
import { useStatusPage } from '../../components/useStatusPage';
import { contentViews, homeRules, type Rule } from '../../domain/content/contentWalk';
import { fieldToFill } from '../../domain/content/personalisation';
import { i18n } from '../../i18n';
import { useFocusEffect } from '../../navigation';
import { onAppState } from '../../platform/appState';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { keepHomePageFresh, refreshHomePage } from '../../services/home';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { callDYPageViewEvent, sendCurrentPage } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { useAppSelector } from '../../state/hooks';
import {
  getHomeBlocks,
  hadRecommendations,
  hasHomeFailed,
  isHomeDraft,
  isHomeLoading,
  getHomeFailureStatus,
} from '../../state/home';

function useReports(isLoading: boolean) {
  useScreenReport(ScreenNames.HomePage);
  useEffect(() => {
    callDYPageViewEvent('homepage', 'HOMEPAGE');
    AnalyticsTracker.trackScreenView('Discover');
    AnalyticsTracker.trackHomePageView(`${i18n.locale.toUpperCase()}Discover`);
  }, []);
  usePageTrace('HomePage', !isLoading);
}

/** The content of the home page, converted by the rules of the page that shows it. */
export function useFrontPage(rules: Rule[]) {
  const blocks = useAppSelector(getHomeBlocks);
  const hadSome = useAppSelector(hadRecommendations);
  const isDraft = useAppSelector(isHomeDraft);
  const isLoading = useAppSelector(isHomeLoading);
  const hasFailed = useAppSelector(hasHomeFailed);

  useStatusPage(useAppSelector(getHomeFailureStatus), blocks.length > 0);
  useFocusEffect(() => {
    sendCurrentPage('DISCOVER');
    keepHomePageFresh();
    // The shopper may return to the app only the next day.
    return onAppState((state) => state === 'active' && keepHomePageFresh());
  });
  useReconnect(refreshHomePage);

  const content = useMemo(() => {
    // Leaves out a campaign that is still loading, and the blocks after it, which its content would move.
    const campaign = isDraft ? blocks.findIndex((block) => fieldToFill(block, 'home')) : -1;
    return contentViews(blocks, rules, hadSome, campaign < 0 ? undefined : campaign);
  }, [blocks, rules, hadSome, isDraft]);

  return {
    actions: useBlockActions(),
    /** The blocks that are visible at first haven't all loaded yet. */
    isAwaited: isLoading && content.length < (isDraft ? FIRST_BLOCKS : 1),
    page: {
      content,
      isLoading,
      hasFailed,
      load: refreshHomePage,
    },
  };
}

export function useHome() {
  const home = useFrontPage(homeRules);
  useReports(home.page.isLoading);
  return home;
}
