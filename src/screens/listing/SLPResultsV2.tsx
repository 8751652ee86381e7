import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { t } from 'brisalde/i18n';
import { useNavigation } from 'brisalde/navigation';
import { isRTL } from 'brisalde/platform/direction';
import { useAppSelector } from 'brisalde/state/hooks';
import { getMarketConfig } from 'brisalde/state/market';
import type { ComponentProps } from 'react';
import { PantyGuide } from './PantyGuide';
import { SLPResults } from './SLPResults';

export const listOfCategory = (code: string) => `/rest/v1/category/${code}/product-list`;

interface Props extends Omit<ComponentProps<typeof SLPResults>, 'departmentsLabel' | 'footer' | 'children'> {
  /** The category of the list. With it the guide to the categories is shown. */
  category?: string;
  onCategory?: (code: string) => void;
  /** Ends with a button that opens the whole range. */
  isFromMyStyle?: boolean;
}

/** A list for lingerie, which is narrowed by brand and category, and has a guide to its categories. */
export function SLPResultsV2({ category, onCategory, isFromMyStyle, ...results }: Props) {
  const navigation = useNavigation();
  const { pantiesData } = useAppSelector(getMarketConfig) ?? {};
  const guide = pantiesData?.[isRTL ? 'ar' : 'en'];
  const [range] = pantiesData?.braGuideId ?? [];
  return (
    <SLPResults
      {...results}
      departmentsLabel={t('cap_brand_and_category')}
      footer={
        isFromMyStyle && range ? (
          <PrimaryButton
            text={t('see_more_styles')}
            onPress={() => navigation.push('ProductListPage', { url: listOfCategory(range) })}
          />
        ) : undefined
      }
    >
      {guide && onCategory && <PantyGuide guide={guide} chosen={category} onChoose={onCategory} />}
    </SLPResults>
  );
}
