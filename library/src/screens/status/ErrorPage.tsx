import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ContentBlock } from '../../components/blocks/ContentBlock';
import { useBlockActions } from '../../components/blocks/useBlockActions';
import { KorGenericError } from '../../components/notices/KorGenericError';
import { contentViews, homeRules } from '../../domain/content/contentWalk';
import { useNavigation, useParams } from '../../navigation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { fetchDyDataFor404, getNotFoundBlocks } from '../../state/home';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { ofHeight } from '../../theme/sizes';
import { Wrapper } from '../../theme/text';
import ConnectionStatus from './ConnectionStatus';

const NOT_FOUND = [
  'The page you requested could not be found',
  'OOPS message',
  'OOPS screen',
  'OOPS message',
] as const;

/** The not-found page, with recommendations below. */
function NotFound() {
  const dispatch = useAppDispatch();
  const blocks = useAppSelector(getNotFoundBlocks);
  const views = contentViews(blocks, homeRules);
  const actions = useBlockActions();
  useEffect(() => {
    AnalyticsTracker.trackErrorOccured(...NOT_FOUND);
    dispatch(fetchDyDataFor404());
  }, [dispatch]);
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
      <View style={styles.message}>
        <KorGenericError ErrorType="pagenotfound" />
      </View>
      {views.map((view) => (
        <ContentBlock key={view.key} view={view} actions={actions} />
      ))}
    </ScrollView>
  );
}

/** Leads a shopper whose session has ended to the account, to sign in again. */
function Unauthorized() {
  const navigation = useNavigation();
  useEffect(() => navigation.navigate('Myaccount'), [navigation]);
  return null;
}

const PAGES = {
  pagenotfound: NotFound,
  undermaintenance: () => <KorGenericError ErrorType="undermaintenance" />,
  offline: ConnectionStatus,
  unauthorized: Unauthorized,
};
export type ErrorPageType = keyof typeof PAGES;

/** Shown in place of a page that can't be displayed. */
export default function ErrorPage() {
  const { type = 'pagenotfound' } = useParams<'ErrorPage'>();
  const Page = PAGES[type];
  return (
    <Wrapper style={type === 'undermaintenance' && styles.closed}>
      <Page />
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 32 },
  // Keeps its position when the content below it loads.
  message: { minHeight: ofHeight(70), justifyContent: 'center' },
  closed: { justifyContent: 'center' },
});
