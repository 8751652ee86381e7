import { StyleSheet, View } from 'react-native';
import logo from '../../../assets/images/logo/mirel.png';
import searchIcon from '../../../assets/images/search/search-light.png';
import { BlockPage } from '../../components/blocks/BlockPage';
import { KorSearchInput } from '../../components/buttons/KorSearchInput';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { useStaticTexts } from '../../components/useStaticTexts';
import { t } from '../../i18n';
import { Image } from '../../platform/Image';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { useHome } from './useHome';

/** The home page. */
export function Discover() {
  const { navigation, ...home } = useHome();
  const search = useSearch();
  const texts = useStaticTexts();
  const empty = (
    <View style={styles.empty}>
      <PrimaryButton isActive text={t('go_shopping')} onPress={() => navigation.navigate('Shop')} />
    </View>
  );
  return (
    <SearchablePage isLanding search={search}>
      <Image source={logo} style={styles.logo} />
      <View testID="brsd_searchblock_component">
        <KorSearchInput
          lable={texts?.algolia_search_block_placeholder || t('search_products')}
          searchSource={searchIcon}
          onPress={search.open}
        />
      </View>
      <BlockPage {...home} empty={empty} scrollEvent="DiscoverScrollToTop" />
    </SearchablePage>
  );
}

const styles = StyleSheet.create({
  logo: {
    alignSelf: 'center',
    width: ofWidth(18.13),
    height: ofHeight(9.6),
  },
  empty: { marginTop: ofHeight(20), marginHorizontal: ofWidth(7) },
});
