import { useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import fullHeartIcon from '../../../assets/images/heart/heartfill.png';
import heartIcon from '../../../assets/images/heart/unfav.png';
import { t } from '../../i18n';
import { Keyframes } from '../../platform/Keyframes';
import { Pressable } from '../../platform/Pressable';
import { toggleFavourite } from '../../services/favourites/change';
import type { FavouriteScreen } from '../../services/favourites/reports';
import { isFavourite } from '../../state/favourites';
import { useAppSelector } from '../../state/hooks';
import { ofWidth } from '../../theme/sizes';
import { Icon } from '../Icon';

/** The heart shrinks and fades for a moment when it is pressed. */
const PULSE = [
  { at: 0 },
  { at: 0.2, opacity: 0.8 },
  { at: 0.4, opacity: 0.8, scale: 0.8 },
  { at: 0.6, opacity: 0.6, scale: 0.6 },
  { at: 0.8, opacity: 0.4, scale: 0.6 },
  { at: 1 },
];

interface Props {
  product: { sku: string; title?: string };
  screen: FavouriteScreen;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Marks a product as a favourite, and shows whether it is one. */
export function KorFavourite({ product, screen, style, testID = 'brsd_korfavourite_icon_view' }: Props) {
  const { sku, title } = product;
  const isFilled = useAppSelector(isFavourite(sku));
  const [isPulsing, setPulsing] = useState(false);
  const heart = <Icon source={isFilled ? fullHeartIcon : heartIcon} style={styles.image} />;
  return (
    <Pressable
      role="switch"
      aria-checked={isFilled}
      aria-label={[t('favourite'), title].filter(Boolean).join(': ')}
      hitSlop={10}
      onPress={() => {
        setPulsing(true);
        void toggleFavourite(sku, screen);
      }}
      testID={testID}
      style={[styles.target, style]}
    >
      {isPulsing ? (
        <Keyframes frames={PULSE} duration={500} onEnd={() => setPulsing(false)}>
          {heart}
        </Keyframes>
      ) : (
        heart
      )}
    </Pressable>
  );
}

/** The side of the square that can be pressed. */
export const HEART_SIZE = ofWidth(9.8);

const styles = StyleSheet.create({
  target: { alignItems: 'center', justifyContent: 'center', width: HEART_SIZE, height: HEART_SIZE },
  image: { width: ofWidth(5.9), height: ofWidth(5.9) },
});
