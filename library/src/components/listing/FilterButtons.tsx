import { t } from '../../i18n';
import { KorTextwithImage } from './KorTextwithImage';
import { SLPImages } from './SLPImages';

export interface FilterActions {
  openFilters: () => void;
  /** Opens the departments or categories. If it isn't given, there is no button for them. */
  openDepartments?: () => void;
  /** The label of the button that opens them. */
  departmentsLabel?: string;
}

interface Props extends FilterActions {
  disabled?: boolean;
}

/** The buttons that open the filters of a list, and its departments or categories. */
export const FilterButtons = ({
  openFilters,
  openDepartments,
  departmentsLabel = t('department'),
  disabled,
}: Props) => (
  <>
    {openDepartments && (
      <KorTextwithImage
        label={departmentsLabel}
        image={SLPImages.categoryIcon}
        accessibilityLabel="department"
        disabled={disabled}
        onPress={openDepartments}
      />
    )}
    <KorTextwithImage disabled={disabled} onPress={openFilters} />
  </>
);
