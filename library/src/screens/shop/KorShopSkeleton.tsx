import { StyleSheet, View } from 'react-native';
import { Pulse } from '../../platform/Pulse';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth, PAGE_WIDTH } from '../../theme/sizes';

const tiles = [0, 1, 2, 3, 4, 5];

/** Stands for the page of the Shop tab while it loads. */
export function KorShopSkeleton() {
  return (
    <View aria-busy style={styles.page}>
      <Pulse style={styles.shapes}>
        <View style={[styles.shape, styles.banner]} />
        {tiles.map((tile) => (
          <View key={tile} style={[styles.shape, styles.tile]} />
        ))}
      </Pulse>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: theme.app_background },
  shapes: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignSelf: 'center',
    rowGap: 20,
    width: PAGE_WIDTH,
    marginTop: 12,
  },
  shape: { backgroundColor: theme.white },
  banner: { width: '100%', height: 230 },
  tile: { width: ofWidth(43), height: ofHeight(25) },
});
