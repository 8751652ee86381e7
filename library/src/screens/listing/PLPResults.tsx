import type { PLPResultsList } from '../../components/listing/PLPResultsList';
import { KorLoader } from '../../components/notices/KorLoader';
import { ScrollRow } from '../../components/ScrollRow';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { isRTL } from '../../platform/direction';
import { showAlert } from '../../platform/dialogs';
import { KorDepartmentSmartFilter } from './KorDepartmentSmartFilter';
import { hasMore } from '../../state/listing';
import { GUTTER } from '../../theme/sizes';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { PLPResultsListV1 } from './PLPResultsListV1';
import ProductListPage from './ProductListPage';

const DEPARTMENTS = ['slp_All', 'slp_Puffer_Wear', 'slp_Hoodies', 'slp_Winter'] as const;

const showComingSoon = () => showAlert(isRTL ? 'قريباً' : 'Coming Soon');

function Results(props: ComponentProps<typeof PLPResultsList>) {
  const navigation = useNavigation();
  const { id, listing } = props.list;
  const hasCategories = listing?.facets.some(({ kind }) => kind === 'category');
  return (
    <>
      <ScrollRow
        role="radiogroup"
        aria-label={t('shop_by_department')}
        style={styles.strip}
        contentContainerStyle={styles.departments}
      >
        {DEPARTMENTS.map((key) => (
          <KorDepartmentSmartFilter key={key} data={{ displayLabel: t(key) }} onPress={showComingSoon} />
        ))}
      </ScrollRow>
      <PLPResultsListV1
        {...props}
        departmentsLabel={t('categories')}
        openDepartments={hasCategories ? () => navigation.navigate('PLPCategory', { id }) : undefined}
        footer={<KorLoader loading={!!listing && hasMore(listing)} />}
      />
    </>
  );
}

/** A product list with departments above it, and with its own button for the categories. */
export const PLPResults = () => <ProductListPage Results={Results} />;

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, height: 50 },
  departments: { alignItems: 'center', gap: 8, paddingHorizontal: GUTTER },
});
