import searchIcon from '../../../assets/images/search/search-light.png';
import { BlockPage } from '../../components/blocks/BlockPage';
import { ShopBlock } from '../../components/blocks/ShopBlock';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { t } from '../../i18n';
import { styleSet } from '../../theme/styleSets';
import { useDepartment } from './useDepartment';

/** The page of a department, or of a category that has its own page. */
export default function Department() {
  const { name, ...department } = useDepartment();
  const search = useSearch();
  return (
    <SearchablePage search={search} style={styles.MainContainer}>
      <KorPrimaryHeader
        back
        label={name}
        rightLabel={t('search')}
        rightImage={searchIcon}
        onRightPress={search.open}
      />
      <BlockPage {...department} Other={ShopBlock} />
    </SearchablePage>
  );
}

const styles = styleSet('L2L3Style', { MainContainer: {} });
