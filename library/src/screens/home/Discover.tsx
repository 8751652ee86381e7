import { StyleSheet, View } from 'react-native';
import searchIcon from '../../../assets/images/search/search-light.png';
import { BlockPage } from '../../components/blocks/BlockPage';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { SearchBar } from '../../components/search/SearchBar';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { t } from '../../i18n';
import { Image } from '../../platform/Image';
import { logos } from '../../theme/logos';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { useHome } from './useHome';

/** The home page. */
export function Discover() {
  const { navigation, ...home } = useHome();
  const search = useSearch();
  const empty = (
    <View style={styles.empty}>
      <PrimaryButton isActive text={t('go_shopping')} onPress={() => navigation.navigate('Shop')} />
    </View>
  );
  return (
    <SearchablePage isLanding search={search}>
      <Image source={logos.light} style={styles.logo} />
      <SearchBar icon={searchIcon} onPress={search.open} />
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
