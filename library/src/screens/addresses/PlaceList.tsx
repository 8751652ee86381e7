import { type ReactNode, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import tickIcon from '../../../assets/images/tick/tick.png';
import { LocationSearchInput } from '../../components/forms/LocationSearchInput';
import { Icon } from '../../components/Icon';
import { RadioMark } from '../../components/RadioMark';
import { KorGenericError } from '../../components/notices/KorGenericError';
import type { Place } from '../../domain/addresses/places';
import { isFoundIn } from '../../domain/texts';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_11, BodyText_14 } from '../../theme/text';

interface Props {
  /** The label of the search field. Without an `example` it is the placeholder. */
  title: string;
  example?: string;
  places: Place[];
  chosen?: string;
  onChoose: (place: Place) => void;
  /** A second line, which distinguishes places with the same name. */
  noteOf?: (place: Place) => string | undefined;
  /** Shown at the end of each row. The rows then start with a radio mark, and the chosen row has no tick. */
  endOf?: (place: Place) => ReactNode;
  testID: string;
}

/** A list of places with a search field. */
export function PlaceList({ title, example, places, chosen, onChoose, noteOf, endOf, testID }: Props) {
  const [search, setSearch] = useState('');
  const found = places.filter(({ label }) => isFoundIn(label, search));
  return (
    <View style={styles.page}>
      <View style={styles.search}>
        <LocationSearchInput
          testID={testID}
          title={example && title}
          placeholder={example || title}
          value={search}
          onChangeText={setSearch}
        />
      </View>
      {found.length === 0 && <KorGenericError ErrorType="toast" message={t('no_result')} />}
      <FlatList
        key={search} // Shows what was found from the top.
        testID="brsd_selectarea_flatList_component"
        role="radiogroup"
        aria-label={title}
        data={found}
        extraData={chosen}
        keyExtractor={({ location_id }) => location_id}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item, index }) => {
          const isChosen = item.location_id === chosen;
          const note = noteOf?.(item);
          return (
            <Pressable
              role="radio"
              aria-checked={isChosen}
              onPress={() => onChoose(item)}
              style={[styles.row, isChosen && styles.chosen]}
            >
              {endOf && <RadioMark isSelected={isChosen} style={styles.mark} />}
              <View style={styles.texts}>
                <BodyText_14 testID={`brsd_selectarea_AreasListText_component${index}`} style={styles.label}>
                  {item.label}
                </BodyText_14>
                {note && <BodyText_11 style={styles.note}>{note}</BodyText_11>}
              </View>
              {endOf ? endOf(item) : isChosen && <Icon source={tickIcon} style={styles.mark} />}
            </Pressable>
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { padding: GUTTER },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: ofHeight(6.5),
    paddingHorizontal: GUTTER,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: theme.price_border,
    backgroundColor: theme.white,
  },
  chosen: { backgroundColor: theme.selectionBox },
  texts: { flex: 1, gap: 2 },
  label: { color: theme.primary },
  note: { color: theme.gray },
  mark: { width: 20, height: 20 },
});
