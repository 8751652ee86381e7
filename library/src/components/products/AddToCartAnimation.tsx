import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { useAnnouncement, useReducedMotion } from '../../platform/accessibility';
import { isRTL } from '../../platform/direction';
import { Keyframes } from '../../platform/Keyframes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { AddToCartView, type AddedProduct } from './AddToCartView';

/** The duration of the animation in milliseconds. */
const ANIMATION_DURATION = 2000;

/** The position of the bag relative to the middle of the page, and the duration of the flight. */
const bags = {
  tabBar: { x: 0, y: ofHeight(50), duration: 700, testID: 'brsd_addtocart_component' },
  header: {
    x: ofWidth(isRTL ? -50 : 50),
    y: -ofHeight(50),
    duration: ANIMATION_DURATION,
    testID: 'brsd_pdp_addcart_component',
  },
};
type Bag = keyof typeof bags;

interface FlightProps {
  product: AddedProduct;
  bag: Bag;
  onEnd: () => void;
}

function Flight({ product, bag, onEnd }: FlightProps) {
  const added = t('added_to_bag');
  useAnnouncement(added);
  const hasReducedMotion = useReducedMotion();
  const { duration, testID, ...place } = bags[bag];
  const away = hasReducedMotion ? {} : place;
  const gone = hasReducedMotion ? { opacity: 0 } : { scale: 0 };
  return (
    <View testID={testID} role="alert" aria-label={added} style={styles.page}>
      <Keyframes duration={duration} frames={[{ at: 0 }, { at: 0.45 }, { at: 1, ...away }]}>
        <Keyframes
          duration={ANIMATION_DURATION}
          frames={[
            { at: 0 },
            { at: 0.45 },
            { at: 0.95, opacity: 0.5, ...gone },
            { at: 1, opacity: 0, ...gone },
          ]}
          onEnd={onEnd}
        >
          <AddToCartView {...product} />
        </Keyframes>
      </Keyframes>
    </View>
  );
}

export interface AnimationHandle {
  /** Starts the animation for a product. */
  fly: (product: AddedProduct) => void;
}

let flown = 0;

/** An overlay in which the cards of added products fly into the bag, or fade out with reduced motion. */
export function AddToCartAnimation({ ref, bag }: { ref: Ref<AnimationHandle>; bag: Bag }) {
  const [flights, setFlights] = useState<{ id: number; product: AddedProduct }[]>([]);
  useImperativeHandle(
    ref,
    () => ({ fly: (product) => setFlights((others) => [...others, { id: ++flown, product }]) }),
    [],
  );
  const land = (id: number) => setFlights((others) => others.filter((flight) => flight.id !== id));
  return flights.map(({ id, product }) => (
    <Flight key={id} product={product} bag={bag} onEnd={() => land(id)} />
  ));
}

const styles = StyleSheet.create({
  page: {
    position: 'absolute',
    inset: 0,
    zIndex: 99,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
