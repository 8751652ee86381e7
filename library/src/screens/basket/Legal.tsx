import { Text, View } from 'react-native';
import type { Destination } from '../../domain/routes';
import { i18n, t, type TextKey } from '../../i18n';
import { useNavigation } from '../../navigation';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { BodyText_11, BodyText_12 } from '../../theme/text';
import { styles } from './styles';

/** What the shopper agrees to by placing an order. */
export function Legal() {
  const { navigate } = useNavigation();
  const market = useAppSelector(getMarketConfig);
  const link = (text: TextKey, { route, params }: Destination) => (
    <Text role="link" onPress={() => navigate(route, params)} style={styles.legalLink}>
      {t(text)}
    </Text>
  );
  return (
    <View style={styles.legal}>
      {market?.code.alpha2 !== 'KW' && (
        <BodyText_12 style={styles.vat}>{market?.vatInfo[i18n.locale]}</BodyText_12>
      )}
      <BodyText_12 style={styles.terms}>
        {t('by_placing')}{' '}
        {link('privacy_policy', { route: 'StaticPages', params: { URI: 'privacy-policy' } })} {t('and')}{' '}
        {link('terms_of_use', { route: 'StaticPages', params: { URI: 'terms-conditions-sale' } })}{' '}
        {t('read_our')} {link('return_policy', { route: 'ReturnsRefunds' })}
      </BodyText_12>
      {market?.checkoutInfo && (
        <BodyText_11 style={styles.checkoutInfo}>{market.checkoutInfo[i18n.locale]}</BodyText_11>
      )}
    </View>
  );
}
