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

/** Keeps the shopper until the shop is open again, which is seen when they return to the app. */
export default function MaintenancePage() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  useEffect(() => onBackButton(() => true), []);
  useEffect(() => {
    const reopen = () => navigation.reset('BottomNavigation');
    return onAppState((state) => {
      if (state === 'active') dispatch(fetchEmailValid({ email: NOBODY, onSuccess: reopen }));
    });
  }, [dispatch, navigation]);
  return (
    <Wrapper style={styles.page}>
      <KorGenericError ErrorType="undermaintenance" />
    </Wrapper>
  );
}

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
