import { StyleSheet } from 'react-native';
import { Image } from '../../platform/Image';
import { logos } from '../../theme/logos';
import { ofHeight, ofWidth } from '../../theme/sizes';

export function KorBrandLogo({ source = logos.light }: { source?: number }) {
  return <Image testID="brsd_korbrandlogo_image" source={source} style={styles.logo} />;
}

const styles = StyleSheet.create({
  logo: {
    alignSelf: 'center',
    marginTop: 13,
    width: ofWidth(30),
    height: ofHeight(8),
  },
});
