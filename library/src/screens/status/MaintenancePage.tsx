import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { KorGenericError } from '../../components/notices/KorGenericError';
import { useNavigation } from '../../navigation';
import { onAppState } from '../../platform/appState';
import { onBackButton } from '../../platform/backButton';
import { fetchEmailValid } from '../../state/login';
import { useAppDispatch } from '../../state/hooks';
import { Wrapper } from '../../theme/text';

/** Nobody's address: only whether the shop answers at all counts. */
const NOBODY = 'nobody@example.com';

/** Milliseconds after which a waiting shopper's app asks again. */
const PAUSE = 30_000;

/** Keeps the shopper until the shop is open again: it is asked when they return to the app, and while they wait. */
export default function MaintenancePage() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  useEffect(() => onBackButton(() => true), []);
  useEffect(() => {
    const reopen = () => navigation.reset('BottomNavigation');
    const ask = () => dispatch(fetchEmailValid({ email: NOBODY, onSuccess: reopen }));
    const timer = setInterval(ask, PAUSE);
    const stopHearing = onAppState((state) => {
      if (state === 'active') ask();
    });
    return () => {
      clearInterval(timer);
      stopHearing();
    };
  }, [dispatch, navigation]);
  return (
    <Wrapper style={styles.page}>
      <KorGenericError ErrorType="undermaintenance" />
    </Wrapper>
  );
}

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
