import { StyleSheet } from 'react-native';
import { WebPage } from '../WebPage';
import { ofWidth } from '../../theme/sizes';
import { Sheet } from '../Sheet';

interface Props {
  title: string;
  url: string;
  onClose: () => void;
}

/** The provider's page about its instalments. */
export const ProviderTerms = ({ title, url, onClose }: Props) => (
  <Sheet isTall title={title} onClose={onClose}>
    <WebPage title={title} url={url} onLoad={() => undefined} style={styles.page} />
  </Sheet>
);

const styles = StyleSheet.create({ page: { flex: 1, width: ofWidth(100) } });
