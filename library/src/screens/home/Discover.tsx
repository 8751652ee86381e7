import { StyleSheet, View } from 'react-native';
import searchIcon from '../../../assets/images/search/search-light.png';
import { BlockPage } from '../../components/blocks/BlockPage';
import { DiscoverStyle } from '../../components/blocks/DiscoverStyle';
import type { ScrollEvent } from '../../components/blocks/useGradualBlocks';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { SearchBar } from '../../components/search/SearchBar';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { t, type TextKey } from '../../i18n';
import { useFocusEffect, useNavigation } from '../../navigation';
import { Image } from '../../platform/Image';
import { logos } from '../../theme/logos';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { useHome, type useFrontPage } from './useHome';

interface Props extends ReturnType<typeof useFrontPage> {
  /** The heading for screen readers. On the screen the logo takes its place. */
  name: TextKey;
  scrollEvent: ScrollEvent;
}

/** Content blocks below the logo and the search bar. */
export function FrontPage({ name, ...blocks }: Props) {
  const navigation = useNavigation();
  const search = useSearch();
  // Closes the search when the shopper leaves the page, so that they don't find it open when they return.
  useFocusEffect(() => search.close);
  const empty = (
    <View style={styles.empty}>
      <PrimaryButton isActive text={t('go_shopping')} onPress={() => navigation.navigate('Shop')} />
    </View>
  );
  return (
    <SearchablePage isLanding search={search} style={DiscoverStyle.MainContainer}>
      <View accessible role="heading" aria-label={t(name)}>
        <Image source={logos.light} style={styles.logo} />
      </View>
      <SearchBar icon={searchIcon} onPress={search.open} />
      <BlockPage {...blocks} empty={empty} />
    </SearchablePage>
  );
}

/** The home page. */
export const Discover = () => <FrontPage {...useHome()} name="discover" scrollEvent="DiscoverScrollToTop" />;

const styles = StyleSheet.create({
  logo: {
    alignSelf: 'center',
    width: ofWidth(18.13),
    height: ofWidth(9.6),
    marginBottom: 8,
  },
  empty: { marginTop: ofHeight(20), marginHorizontal: ofWidth(7) },
});
