import { useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { toggleFavourite } from '../../services/favourites/change';
import { isFavourite } from '../../state/favourites';
import { useAppSelector } from '../../state/hooks';
import { ofWidth } from '../../theme/sizes';
import { Icon } from '../Icon';

const filled: number = require('../../../assets/images/heart/heartfill.png');
const empty: number = require('../../../assets/images/heart/unfav.png');

/** The heart shrinks and fades for a moment when it is pressed. */
const PULSE = {
  steps: [0, 0.2, 0.4, 0.6, 0.8, 1],
  opacity: [1, 0.8, 0.8, 0.6, 0.4, 1],
  scale: [1, 1, 0.8, 0.6, 0.6, 1],
};

interface Props {
  product: { sku: string; title?: string };
  /** The page's name for the customer-data service. */
  screen: 'Product List' | 'Search List' | 'Product Detail Page';
  testID?: string;
}

/** Marks a product as a favourite, and shows whether it is one. */
export function KorFavourite({ product, screen, testID = 'brsd_korfavourite_icon_view' }: Props) {
  const { sku, title } = product;
  const isFilled = useAppSelector(isFavourite(sku));
  const [pulse, setPulse] = useState<Animated.Value>();

  function press() {
    const progress = new Animated.Value(0);
    setPulse(progress);
    const end = { toValue: 1, duration: 500, easing: Easing.inOut(Easing.ease), useNativeDriver: false };
    Animated.timing(progress, end).start(() => setPulse(undefined));
    void toggleFavourite(sku, screen);
  }

  const heart = <Icon source={isFilled ? filled : empty} style={styles.image} />;
  const during = (outputRange: number[]) => pulse?.interpolate({ inputRange: PULSE.steps, outputRange });
  return (
    <Pressable
      role="switch"
      aria-checked={isFilled}
      aria-label={[t('favourite'), title].filter(Boolean).join(': ')}
      hitSlop={10}
      onPress={press}
      testID={testID}
      style={styles.target}
    >
      {pulse ? (
        <Animated.View
          style={{ opacity: during(PULSE.opacity), transform: [{ scale: during(PULSE.scale)! }] }}
        >
          {heart}
        </Animated.View>
      ) : (
        heart
      )}
    </Pressable>
  );
}

/** The side of the square that can be pressed. */
export const HEART = ofWidth(9.8);

const styles = StyleSheet.create({
  target: { alignItems: 'center', justifyContent: 'center', width: HEART, height: HEART },
  image: { width: ofWidth(5.9), height: ofWidth(5.9) },
});
