import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { useSelection } from '../../components/listing/useSelection';
import { productListPathOf } from '../../domain/links/links';
import { EMPTY_SELECTION, withOptions, type FacetOption } from '../../domain/listing/facets';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { isRTL } from '../../platform/direction';
import { ProductGuide } from './ProductGuide';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { useEffect, useRef, type ComponentProps } from 'react';
import { filterReportsOf } from './filterReports';
import { PantyGuide, PantyStrip } from './PantyGuide';
import { SLPResults } from './SLPResults';

type ResultsProps = ComponentProps<typeof SLPResults>;

/** The size filter of a list, above its products. */
function SizeFilter({ list: { id, listing } }: Pick<ResultsProps, 'list'>) {
  const { select } = useSelection(id);
  const { source, facets = [], selection = EMPTY_SELECTION, wanted = selection } = listing ?? {};
  const facet = facets.find(({ kind }) => kind === 'size');
  if (!source || !facet) return null;
  const choose = (sizes: string[], added?: FacetOption) => {
    if (added) filterReportsOf(source).chosen(facet, added);
    select((before) => withOptions(before, facet.key, sizes));
  };
  return (
    <ProductGuide sizes={facet.options} selected={wanted.options[facet.key] ?? []} onGuidePress={choose} />
  );
}

/** Selects a size as soon as the list has loaded, once: the shopper may remove it. */
function useSavedSize({ id, listing }: ResultsProps['list'], size?: string) {
  const { select } = useSelection(id);
  const { key = '', options = [] } = listing?.facets.find(({ kind }) => kind === 'size') ?? {};
  const option = options.find(({ label }) => label === size)?.key;
  const isSelected = useRef(false);
  useEffect(() => {
    if (!option || isSelected.current) return;
    isSelected.current = true;
    select((before) => withOptions(before, key, [option]));
  }, [select, key, option]);
}

interface Props extends Omit<
  ResultsProps,
  'departmentsLabel' | 'hasDepartments' | 'footer' | 'returning' | 'children'
> {
  /** The code of the list's category. */
  category?: string;
  /** Called when the shopper chooses a category. Without this function there is no guide to the categories. */
  onCategory?: (code: string) => void;
  /** Shows the guide to sizes in place of the brands and categories. */
  productGuide?: boolean;
  /** The size that the shopper has saved. It is selected at first. */
  myFitSize?: string;
  /** Ends with a button that opens the whole range. */
  isFromMyStyle?: boolean;
}

/** A list for lingerie, which is narrowed by brand and category, and has a guide to its categories. */
export function SLPResultsV2({
  category,
  onCategory,
  productGuide,
  myFitSize,
  isFromMyStyle,
  ...results
}: Props) {
  const navigation = useNavigation();
  const { pantiesData } = useAppSelector(getMarketConfig) ?? {};
  const guide = pantiesData?.[isRTL ? 'ar' : 'en'];
  const [range] = pantiesData?.braGuideId ?? [];
  const categories = guide && onCategory && { guide, chosen: category, onChoose: onCategory };
  useSavedSize(results.list, myFitSize);
  return (
    <SLPResults
      {...results}
      departmentsLabel={t('cap_brand_and_category')}
      hasDepartments={!productGuide}
      barOnScrollUp={categories && <PantyStrip {...categories} />}
      footer={
        isFromMyStyle && range ? (
          <PrimaryButton
            text={t('see_more_styles')}
            onPress={() => navigation.push('ProductListPage', { url: productListPathOf('category', range) })}
          />
        ) : undefined
      }
    >
      {categories && <PantyGuide {...categories} />}
      {productGuide && <SizeFilter list={results.list} />}
    </SLPResults>
  );
}
