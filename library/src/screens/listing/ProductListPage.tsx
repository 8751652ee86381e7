import { KorBannerWebView } from '../../components/blocks/KorBannerWebView';
import { KorShopPromoImage } from '../../components/blocks/KorShopPromoImage';
import { useBlockActions } from '../../components/blocks/useBlockActions';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorCategoryCarousel } from './KorCategoryCarousel';
import { PLPResultsList } from '../../components/listing/PLPResultsList';
import { SLPImages } from '../../components/listing/SLPImages';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { t } from '../../i18n';
import { useParams } from '../../navigation';
import { GUTTER } from '../../theme/sizes';
import type { ComponentProps, ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { additionReports, useProductList } from './useProductList';

interface Props {
  /** Replaces the list below the header. */
  Results?: ComponentType<ComponentProps<typeof PLPResultsList>>;
}

/** The products of a category, an offer or a link. */
export default function ProductListPage({ Results = PLPResultsList }: Props) {
  const { url = '' } = useParams<'ProductListPage'>();
  const { list, addedAnimation, goBack, openCategory, ...actions } = useProductList(url);
  const { openBannerLink } = useBlockActions();
  const search = useSearch();
  const { title = '', personalised, subCategories = [], banner } = list.listing?.about ?? {};
  return (
    <SearchablePage search={search} reports={additionReports}>
      <KorPrimaryHeader
        back
        label={title}
        onPress={goBack}
        rightLabel={t('search')}
        rightImage={SLPImages.searchIcon}
        onRightPress={search.open}
      />
      <Results list={list} {...actions}>
        {personalised && (
          <View style={styles.banner}>
            <KorBannerWebView data={{ selectedVar: personalised }} navigateUrl={openBannerLink} />
          </View>
        )}
        {subCategories.length > 0 && <KorCategoryCarousel data={subCategories} onPress={openCategory} />}
        {banner && <KorShopPromoImage picture={banner} />}
      </Results>
      {addedAnimation}
    </SearchablePage>
  );
}

const styles = StyleSheet.create({ banner: { marginHorizontal: GUTTER } });
