import { View } from 'react-native';
import { localDigits, t } from '../../i18n';
import { itemCount } from '../../i18n/itemCount';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';
import { SLPImages } from './SLPImages';

const VIEWS = [
  { view: 'list', name: 'one_in_a_row', active: 'singleActive', inactive: 'singleInActive' },
  { view: 'grid', name: 'two_in_a_row', active: 'gridActive', inactive: 'gridInActive' },
] as const;

interface Props {
  /** The number of products; undefined until the list has loaded. */
  label?: number;
  isList: boolean;
  onPress: (view: 'list' | 'grid') => void;
}

/** The number of products, and the choice between one and two columns. */
export function KorToggleComponent({ label, isList, onPress }: Props) {
  const present = isList ? 'list' : 'grid';
  return (
    <View style={styles.row}>
      <BodyText_13 testID="brsd_total_items" style={styles.count}>
        {label !== undefined && localDigits(itemCount(label))}
      </BodyText_13>
      <View role="radiogroup" style={styles.views}>
        {VIEWS.map(({ view, name, active, inactive }) => (
          <Pressable
            key={view}
            testID={`brsd_toggle_${view}`}
            role="radio"
            aria-checked={view === present}
            aria-label={t(name)}
            hitSlop={8}
            onPress={() => onPress(view)}
            style={styles.view}
          >
            <Icon
              source={SLPImages[view === present ? active : inactive]}
              color={view === present ? theme.image_Active : theme.primary}
              style={styles.icon}
            />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = styleSet('KorToggleComponentStyle', {
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  count: { color: theme.primary },
  views: { flexDirection: 'row' },
  view: { padding: ofWidth(2.4) },
  icon: { width: ofWidth(5), height: ofWidth(5) },
});
