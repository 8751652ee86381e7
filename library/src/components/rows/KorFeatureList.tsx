import { StyleSheet, View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import calendarIcon from '../../../assets/images/calander/calender.png';
import pinIcon from '../../../assets/images/find-a-stores/ic-mirel-stores.png';
import inspirationIcon from '../../../assets/images/inspiration/ic-inspiration.png';
import departmentIcon from '../../../assets/images/shop-by-deparment/ic-department.png';
import tickIcon from '../../../assets/images/tick/tick.png';
import type { Destination } from '../../domain/routes';
import { t } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_10, BodyText_13, BodyText_15 } from '../../theme/text';
import { Icon } from '../Icon';

interface Feature {
  name: string;
  img?: number;
  sub?: string;
  /** The background colour of the row. */
  customBg?: string;
}

/** The rows of a brand app that passes none of its own. */
export const defaultFeatures = (): (Feature & Destination)[] => [
  { name: t('shop_by_department'), img: departmentIcon, route: 'Shop' },
  { name: t('book_an_appointment'), img: calendarIcon, route: 'BookAnAppoinment' },
  { name: t('inspriration_advance'), img: inspirationIcon, route: 'Inspiration' },
  { name: t('Offers'), img: inspirationIcon, route: 'Discover' },
  { name: t('find_a_store'), img: pinIcon, route: 'FindStorePage' },
];

interface Props<Item> {
  data?: Item[];
  onPressItem: (item: Item, index: number) => void;
  /** For a menu: large centred names with an arrow at the end of each row. */
  isFromHome?: boolean;
  /** The icon at the end of each row. */
  customIcon?: number;
  /** The index of the selected row, which has a tick; -1 for none. */
  selectedIndex?: number;
}

export function KorFeatureList<Item extends Feature>({
  data,
  onPressItem,
  isFromHome,
  customIcon = isFromHome ? arrowRightIcon : undefined,
  selectedIndex,
}: Props<Item>) {
  const rows: Feature[] = data ?? defaultFeatures();
  const isChoice = selectedIndex !== undefined;
  return (
    <View role={isChoice ? 'radiogroup' : undefined}>
      {rows.map((item, index) => {
        const isChosen = index === selectedIndex;
        const endIcon = customIcon ?? (isChosen ? tickIcon : undefined);
        return (
          <Pressable
            key={index}
            role={isChoice ? 'radio' : 'button'}
            aria-checked={isChoice ? isChosen : undefined}
            onPress={() => onPressItem(item as Item, index)}
            style={[styles.row, !isFromHome && { backgroundColor: item.customBg }]}
          >
            {item.img && <Icon source={item.img} style={styles.picture} />}
            {isFromHome ? (
              <BodyText_15
                testID="brsd_korfeatureslist_desc_text"
                style={[styles.texts, styles.name, styles.centred]}
              >
                {item.name}
              </BodyText_15>
            ) : (
              <View style={styles.texts}>
                <BodyText_13 style={styles.name}>{item.name}</BodyText_13>
                {item.sub && <BodyText_10 style={styles.sub}>{item.sub}</BodyText_10>}
              </View>
            )}
            {endIcon && (
              <Icon
                source={endIcon}
                color={isChosen ? theme.green_tick : theme.primary}
                isMirrored={isRTL && endIcon !== tickIcon}
                style={isFromHome ? styles.arrow : styles.mark}
              />
            )}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: ofWidth(92),
    marginBottom: ofHeight(1),
    padding: ofWidth(3),
    backgroundColor: theme.white,
  },
  picture: { width: ofWidth(12), height: ofWidth(12) },
  texts: { flex: 1, marginHorizontal: ofWidth(3) },
  name: { color: theme.primary },
  centred: { textAlign: 'center' },
  sub: { color: theme.light_gray },
  arrow: { width: ofWidth(4.27), height: ofHeight(2.5) },
  mark: { width: ofWidth(3.2), height: ofWidth(3.47) },
});
