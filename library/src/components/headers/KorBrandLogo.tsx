import { StyleSheet } from 'react-native';
import logo from '../../../assets/images/logo/mirel.png';
import { Image } from '../../platform/Image';
import { ofHeight, ofWidth } from '../../theme/sizes';

export function KorBrandLogo({ source = logo }: { source?: number }) {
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
