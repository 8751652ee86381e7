import { KorBannerWebView } from '../../components/blocks/KorBannerWebView';
import { useBlockActions } from '../../components/blocks/useBlockActions';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Picture } from '../../components/Picture';
import { KorCategoryCarousel } from './KorCategoryCarousel';
import { PLPResultsList } from '../../components/listing/PLPResultsList';
import { SLPImages } from '../../components/listing/SLPImages';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { getDynamicImageHeight } from '../../domain/pictures';
import { t } from '../../i18n';
import { useParams } from '../../navigation';
import { windowWidth } from '../../platform/device';
import type { ComponentProps, ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { additionReports, useProductList } from './useProductList';

interface Props {
  /** Replaces the list below the header. */
  Results?: ComponentType<ComponentProps<typeof PLPResultsList>>;
}

function ProductList({ url, Results = PLPResultsList }: Props & { url: string }) {
  const { list, flight, goBack, openCategory, ...actions } = useProductList(url);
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
          <KorBannerWebView data={{ selectedVar: personalised }} navigateUrl={openBannerLink} />
        )}
        {subCategories.length > 0 && <KorCategoryCarousel data={subCategories} onPress={openCategory} />}
        {banner && (
          <Picture
            fit="contain"
            url={banner.url}
            width={windowWidth}
            height={getDynamicImageHeight(banner.height, banner.width, windowWidth)}
          />
        )}
      </Results>
      {flight}
    </SearchablePage>
  );
}

/** The products of a category, an offer or a link. */
export default function ProductListPage({ Results }: Props) {
  const { url = '' } = useParams<'ProductListPage'>();
  // Another URL is another list.
  return <ProductList key={url} url={url} Results={Results} />;
}
