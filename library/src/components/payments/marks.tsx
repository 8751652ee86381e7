import { StyleSheet } from 'react-native';
import { Image } from '../../platform/Image';
import { ofWidth } from '../../theme/sizes';
import { paymentMarks } from './paymentMarks';

interface Props {
  of: string;
  isFaded?: boolean;
  testID?: string;
}

/** The logo of a card brand or a payment method, if it has one. */
export function PaymentMethodLogo({ of: name, isFaded, testID }: Props) {
  const source = paymentMarks[name as keyof typeof paymentMarks] as number | undefined;
  return source && <Image source={source} testID={testID} style={[styles.mark, isFaded && styles.faded]} />;
}

const WIDTH = ofWidth(10.6);

const styles = StyleSheet.create({
  mark: { width: WIDTH, height: (WIDTH * 30) / 48 },
  faded: { opacity: 0.35 },
});
