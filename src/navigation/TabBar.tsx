import type { ParamListBase, TabNavigationState } from '@react-navigation/native';
import { Icon } from 'brisalde/components/Icon';
import { events } from 'brisalde/events';
import { t, type TextKey } from 'brisalde/i18n';
import { appNavigation } from 'brisalde/navigation';
import { Pressable } from 'brisalde/platform/Pressable';
import { useAppSelector } from 'brisalde/state/hooks';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofWidth } from 'brisalde/theme/sizes';
import { BodyText_10, BodyText_8 } from 'brisalde/theme/text';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import bagIcon from '../../assets/images/bottomnavigation/bag-menu/bag-menu.png';
import discoverIcon from '../../assets/images/bottomnavigation/discover/discover.png';
import heartIcon from '../../assets/images/bottomnavigation/favorite/favorite.png';
import profileIcon from '../../assets/images/bottomnavigation/my-profile/my-profile.png';
import shopIcon from '../../assets/images/bottomnavigation/shop/shop.png';
import { ROUTES, TAB_NAMES, TABS, type Tab } from './routes';
import { getTranslations } from 'brisalde/state/app';
import { getCartCount } from 'brisalde/state/basket/cart';
import { hasNewFavourites } from 'brisalde/state/favourites';

function BasketCount() {
  const count = useAppSelector(getCartCount);
  if (!count) return null;
  return (
    <View style={[styles.count, count > 99 && styles.bigCount]}>
      <BodyText_8 style={styles.number}>{count}</BodyText_8>
    </View>
  );
}

function FavouritesDot() {
  const isShown = useAppSelector(hasNewFavourites);
  return isShown && <View style={styles.dot} />;
}

const LOOKS: Record<Tab, { label: TextKey; icon: number; badge?: ReactNode }> = {
  Discover: {
    label: 'discover',
    icon: discoverIcon,
  },
  Shop: { label: 'shop', icon: shopIcon },
  Basket: {
    label: 'basket',
    icon: bagIcon,
    badge: <BasketCount />,
  },
  Favorites: {
    label: 'favourite',
    icon: heartIcon,
    badge: <FavouritesDot />,
  },
  MyAccount: {
    label: 'myMirel',
    icon: profileIcon,
  },
};

interface ButtonProps {
  tab: Tab;
  label: string;
  isFront: boolean;
  /** Whether the first screen of the tab is visible. */
  isAtRoot: boolean;
}

/** Memoised, because most buttons don't change when the shopper navigates. */
const TabButton = memo(function TabButton({ tab, label, isFront, isAtRoot }: ButtonProps) {
  const { icon, badge } = LOOKS[tab];
  const color = isFront ? theme.activeIcon : theme.primary;

  function press() {
    const isShopping = tab === 'Discover' || tab === 'Shop';
    if (isShopping) events.emit('clearSLPPLP', true);
    if (isAtRoot && (isShopping || tab === 'Basket')) events.emit(`${tab}ScrollToTop`, {});
    else appNavigation.navigate(TABS[tab]);
  }

  return (
    <Pressable role="tab" aria-selected={isFront} style={styles.tab} onPress={press}>
      <View>
        <Icon source={icon} color={color} style={styles.icon} />
        {badge}
      </View>
      <BodyText_10 numberOfLines={1} maxFontSizeMultiplier={1.3} style={[styles.label, { color }]}>
        {label}
      </BodyText_10>
    </Pressable>
  );
});

export function TabBar({ state }: { state: TabNavigationState<ParamListBase> }) {
  const { bottom } = useSafeAreaInsets();
  useAppSelector(getTranslations); // Remote texts can replace the labels after the first render.
  const front = TAB_NAMES[state.index];
  const open = state.routes[state.index].state?.routes ?? [];
  const top = open.at(-1);
  if (top && ROUTES[front][top.name]?.hidesTabBar) return null;
  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
      {TAB_NAMES.map((tab) => (
        <TabButton
          key={tab}
          tab={tab}
          label={t(LOOKS[tab].label)}
          isFront={tab === front}
          isAtRoot={tab === front && open.length < 2}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: theme.bottom_bg },
  tab: { flex: 1, height: ofWidth(15), alignItems: 'center', justifyContent: 'space-evenly' },
  icon: { width: ofWidth(6), height: ofWidth(6) },
  label: { textAlign: 'center', marginBottom: ofWidth(1) },
  count: {
    position: 'absolute',
    top: '-8%',
    end: '-4%',
    width: ofWidth(4),
    height: ofWidth(4),
    borderRadius: 10,
    justifyContent: 'center',
    backgroundColor: theme.barney,
  },
  bigCount: { width: ofWidth(5), height: ofWidth(5), end: '-5%' },
  number: { color: theme.btn_text, textAlign: 'center' },
  dot: {
    position: 'absolute',
    top: '-6%',
    end: '-4.5%',
    width: ofWidth(3.5),
    height: ofWidth(3.5),
    borderRadius: 50,
    borderWidth: 2,
    borderColor: theme.white,
    backgroundColor: theme.barney,
  },
});
