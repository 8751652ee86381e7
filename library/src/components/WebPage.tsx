import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebPage as PlatformWebPage } from '../platform/webView';
import { lightTheme as theme } from '../theme/palettes';
import { TryAgain } from './notices/TryAgain';

const renderFailure = (load: () => void) => (
  <View style={styles.failure}>
    <TryAgain onPress={load} />
  </View>
);

/** A web page. If it can't be loaded, the shopper can try again. */
export const WebPage = (props: Omit<ComponentProps<typeof PlatformWebPage>, 'renderFailure'>) => (
  <PlatformWebPage {...props} renderFailure={renderFailure} />
);

const styles = StyleSheet.create({
  failure: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.white,
  },
});
