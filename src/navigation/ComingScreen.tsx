import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { t } from 'brisalde/i18n';
import { useNavigation, useParams, useRouteName } from 'brisalde/navigation';
import { Pressable } from 'brisalde/platform/Pressable';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { GUTTER } from 'brisalde/theme/sizes';
import { BodyText_14, BodyText_20, Wrapper } from 'brisalde/theme/text';
import { ScrollView, StyleSheet } from 'react-native';
import { ROUTE_NAMES } from './routes';

/** Stands for every screen that is still to come. */
export function ComingScreen() {
  if (__DEV__ || process.env.EXPO_PUBLIC_GALLERY) return <AllScreens />;
  return (
    <Wrapper>
      <KorPrimaryHeader back label="" />
      <BodyText_20 role="heading" style={styles.notice}>
        {t('opens_soon')}
      </BodyText_20>
    </Wrapper>
  );
}

/** In development and in tests it leads to all others. */
function AllScreens() {
  const navigation = useNavigation();
  const params = Object.entries(useParams()).map(([name, value]) => `${name}: ${value}`);
  return (
    <Wrapper>
      <KorPrimaryHeader back label={useRouteName()} />
      <ScrollView contentContainerStyle={styles.page}>
        {__DEV__ && params.length > 0 && <BodyText_14>{params.join(', ')}</BodyText_14>}
        {ROUTE_NAMES.map((route) => (
          <Pressable key={route} role="link" onPress={() => navigation.navigate(route)}>
            <BodyText_14 style={styles.link}>{route}</BodyText_14>
          </Pressable>
        ))}
      </ScrollView>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 16 },
  link: { color: theme.activeIcon },
  notice: { padding: GUTTER, textAlign: 'center', color: theme.primary },
});
