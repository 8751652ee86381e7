import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { KorGenericError } from '../../components/KorGenericError/KorGenericError';
import { useParams } from '../../navigation';
import { AnalyticsTracker } from '../../services/analytics';
import { Wrapper } from '../../theme/text';

const NOT_FOUND = [
  'The page you requested could not be found',
  'OOPS message',
  'OOPS screen',
  'OOPS message',
] as const;

/** A page that cannot be shown. Unless the shop is closed, there is none at this address. */
export default function ErrorPage() {
  const isClosed = useParams<{ type: string }>().type === 'undermaintenance';
  useEffect(() => {
    if (!isClosed) AnalyticsTracker.trackErrorOccured(...NOT_FOUND);
  }, [isClosed]);
  return (
    <Wrapper style={styles.page}>
      <KorGenericError ErrorType={isClosed ? 'undermaintenance' : 'pagenotfound'} />
    </Wrapper>
  );
}

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
