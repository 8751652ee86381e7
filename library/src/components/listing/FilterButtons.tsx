import chevronDownIcon from '../../../assets/images/chevronDown/chevronDown.png';
import { t } from '../../i18n';
import { KorTextwithImage } from './KorTextwithImage';

/** What search results have in addition to other lists. */
export interface SearchProps {
  text: string;
  openDepartments: () => void;
  /** The label of the button that opens the departments. */
  departmentsLabel?: string;
}

interface Props {
  openFilters: () => void;
  search?: SearchProps;
  disabled?: boolean;
}

/** The buttons that open the filters of a list, and the departments of search results. */
export const FilterButtons = ({ openFilters, search, disabled }: Props) => (
  <>
    {search && (
      <KorTextwithImage
        label={search.departmentsLabel ?? t('department')}
        image={chevronDownIcon}
        accessibilityLabel="department"
        disabled={disabled}
        onPress={search.openDepartments}
      />
    )}
    <KorTextwithImage disabled={disabled} onPress={openFilters} />
  </>
);
