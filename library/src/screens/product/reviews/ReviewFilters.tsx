import { StyleSheet, View } from 'react-native';
import { KorDropDown } from '../../../components/forms/KorDropDown';
import { FilterSortTag } from '../../../components/listing/FilterSortTag';
import {
  contextFiltersOf,
  distributionOf,
  NO_FILTERS,
  isChanged,
  type Choice,
} from '../../../domain/reviews/filters';
import type { ReviewStatistics } from '../../../domain/reviews/records';
import { captilaizeString } from '../../../domain/texts';
import { t } from '../../../i18n';
import { Pressable } from '../../../platform/Pressable';
import { sortOptions } from '../../../services/reviews/reading';
import { getBazaarVoiceDrupalConfigs } from '../../../state/app';
import { lightTheme as theme } from '../../../theme/palettes';
import { BodyText_14, BodyText_16B } from '../../../theme/text';

/** "5 Stars" */
const starText = (rating: number) =>
  `${rating} ${captilaizeString(t(rating === 1 ? 'bvstar_dropdown' : 'bvstar_dropdowns').trim())}`;

/** The drop-downs that sort and filter a list of reviews. Only those with options are returned. */
function dropDownsOf(statistics: ReviewStatistics, choice: Choice) {
  const ratings = distributionOf(statistics);
  const sorts = sortOptions();
  return [
    {
      id: 'sort',
      title: t('sort_by_key'),
      options: sorts.map(({ label, value }) => ({ label, text: label, value })),
      value: choice.sort,
      choose: (sort: string): Choice => ({ ...choice, sort }),
    },
    {
      id: 'rating',
      title: t('by_rating'),
      options: ratings.map(({ rating, count }) => ({
        label: `${rating}${t('bvstar_dropdown')} (${count})`,
        text: starText(rating),
        value: `${rating}`,
      })),
      value: choice.rating ? `${choice.rating}` : '',
      choose: (rating: string): Choice => ({ ...choice, rating: Number(rating) }),
    },
    ...contextFiltersOf(statistics, getBazaarVoiceDrupalConfigs().pdp_filter_options).map(
      ({ id, label, values }) => ({
        id,
        title: label,
        options: values.map((value) => ({
          label: `${value.label} (${value.count})`,
          text: value.label,
          value: value.value,
        })),
        value: choice.context[id] ?? '',
        choose: (value: string): Choice => ({
          ...choice,
          context: { ...choice.context, [id]: value || undefined },
        }),
      }),
    ),
  ].filter(({ options }) => options.length);
}

interface Props {
  statistics: ReviewStatistics;
  choice: Choice;
  choose: (choice: Choice) => void;
}

export function ReviewFilters({ statistics, choice, choose }: Props) {
  const dropDowns = dropDownsOf(statistics, choice);
  const chosen = dropDowns.flatMap((dropDown) => {
    const option = dropDown.options.find(({ value }) => value && value === dropDown.value);
    return option ? { ...dropDown, option } : [];
  });
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <BodyText_16B role="heading" style={styles.heading}>
          {t('filter_plus_sort')}
        </BodyText_16B>
        {isChanged(choice) && (
          <Pressable role="button" hitSlop={10} onPress={() => choose(NO_FILTERS)}>
            <BodyText_14 style={styles.clear}>{t('clear_all_filters')}</BodyText_14>
          </Pressable>
        )}
      </View>
      {dropDowns.map(({ id, title, options, value, ...dropDown }) => (
        <KorDropDown
          key={id}
          title={title}
          data={[{ label: title, value: '' }, ...options]}
          placeholder={options.find((option) => option.value === value)?.label ?? title}
          onItemSelected={(next) => choose(dropDown.choose(next))}
          dropDownStyle={styles.dropDown}
          testID={`brsd_review_${id}`}
        />
      ))}
      {chosen.length > 0 && (
        <View style={styles.chips}>
          {chosen.map(({ id, option, ...dropDown }) => (
            <FilterSortTag key={id} label={option.text} onPressCloseTag={() => choose(dropDown.choose(''))} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { color: theme.primary },
  clear: { color: theme.primary, textDecorationLine: 'underline' },
  dropDown: { width: '100%' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
