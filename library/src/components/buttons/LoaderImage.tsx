import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import loaderImage from '../../../assets/images/LoderIcon/loder.png';
import { Pulse } from '../../platform/Pulse';
import { Icon } from '../Icon';
import type { ButtonSpinner } from './ButtonSpinner';

/** A picture that a brand can choose for its busy buttons in place of the phone's spinner. */
export const LoaderImage = ({ color, style }: ComponentProps<typeof ButtonSpinner>) => (
  <Pulse aria-hidden style={[styles.place, style]}>
    <Icon source={loaderImage} color={color} style={styles.image} />
  </Pulse>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  image: { width: 20, height: 20 },
});
