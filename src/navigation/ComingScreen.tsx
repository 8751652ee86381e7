import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { useNavigation, useParams, useRouteName } from 'brisalde/navigation';
import { Pressable } from 'brisalde/platform/Pressable';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { BodyText_14, Wrapper } from 'brisalde/theme/text';
import { ScrollView, StyleSheet } from 'react-native';
import { ROUTE_NAMES } from './routes';

/** Stands for every screen that is still to come, and leads to all others. */
export function ComingScreen() {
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
});
