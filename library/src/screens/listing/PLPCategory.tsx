import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { SLPImages } from '../../components/listing/SLPImages';
import { KorRowWithImage } from '../../components/rows/KorRowWithImage';
import { offeredBy, withOptions, type FacetOption } from '../../domain/listing/facets';
import { localDigits, t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { FilterOption } from './FilterOption';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FilterPage, rowsStyle } from './FilterPage';
import { useFilters } from './useFilters';

/** Some options are links of the web shop, not categories: "Visit the magazine". */
const isInvitation = (label: string) => label.toLowerCase().includes(t('visit').trim().toLowerCase());

/** The categories of a list. The list changes only when the shopper applies the selection. */
export default function PLPCategory() {
  const navigation = useNavigation();
  const filters = useFilters();
  const { facets, chosen, total, isLoading, hasFailed, select } = filters;
  const facet = facets.find(({ kind }) => kind === 'category');
  const applied = (facet && chosen.options[facet.key]) ?? [];
  const [ticked, setTicked] = useState(applied);
  const options = facet ? offeredBy(facet, chosen).filter(({ label }) => !isInvitation(label)) : [];

  const [isSent, setSent] = useState(false);
  const isDone = isSent && !isLoading && !hasFailed;
  useEffect(() => {
    if (isDone) navigation.goBack();
  }, [isDone, navigation]);

  const toggle = ({ key }: FacetOption) =>
    setTicked((now) => (now.includes(key) ? now.filter((each) => each !== key) : [...now, key]));
  const canApply = ticked.length > 0 || applied.length > 0;
  function apply() {
    if (facet) select((selection) => withOptions(selection, facet.key, ticked));
    setSent(true);
  }

  return (
    <FilterPage
      filters={filters}
      title={t('category')}
      backImage={SLPImages.closeIcon}
      onClear={ticked.length ? () => setTicked([]) : undefined}
    >
      <ScrollView contentContainerStyle={rowsStyle}>
        <KorRowWithImage
          label={`${t('view_all_cat')} (${localDigits(total)})`}
          rightSource={SLPImages.rightSmallArrow}
          onPress={() => setTicked(facet?.options.map(({ key }) => key) ?? [])}
        />
        {options.map((option) => (
          <FilterOption
            key={option.key}
            kind="category"
            option={option}
            checked={ticked.includes(option.key)}
            onPress={toggle}
          />
        ))}
      </ScrollView>
      <View style={[styles.bar, canApply && styles.ready]}>
        <PrimaryButton
          isTransparent
          text={t('cancel_caps')}
          onPress={navigation.goBack}
          style={styles.button}
        />
        <PrimaryButton
          isPossible={canApply}
          isBusy={isSent && isLoading}
          text={t('apply_caps')}
          onPress={apply}
          style={styles.button}
        />
      </View>
    </FilterPage>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: ofHeight(12),
    paddingHorizontal: GUTTER,
    backgroundColor: theme.app_background,
  },
  ready: { backgroundColor: theme.white },
  button: { flex: 1 },
});
