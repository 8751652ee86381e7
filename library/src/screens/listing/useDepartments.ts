import {
  DEPARTMENT_LEVELS,
  departmentsOf,
  selectDepartment,
  type Department,
} from '../../domain/listing/facets';
import { localDigits, t } from '../../i18n';
import { useFilters } from './useFilters';

/** The departments of search results. */
export function useDepartments() {
  const filters = useFilters();
  const { facets, chosen, select } = filters;
  const isNarrowed = DEPARTMENT_LEVELS.some((level) => chosen.options[level]);
  return {
    filters,
    departments: departmentsOf(facets, chosen, t('all')),
    choose: ({ facet, key }: Department) =>
      select((selection) => selectDepartment(selection, { facet, option: key })),
    clear: isNarrowed ? () => select((selection) => selectDepartment(selection)) : undefined,
    /** The props of the row for a department. */
    rowOf: ({ facet, key, label, count }: Department) => ({
      label: `${label} (${localDigits(count)})`,
      isActive: chosen.options[facet]?.includes(key),
    }),
  };
}
