import { ScrollView, StyleSheet, View } from 'react-native';
import { ContentBlock } from '../../components/blocks/ContentBlock';
import { KorBackToTop } from '../../components/buttons/KorBackToTop';
import { KorLandingSkeleton } from '../../components/blocks/KorLandingSkeleton';
import { KorSearchInput } from '../../components/buttons/KorSearchInput';
import { Loaded, useRefreshControl } from '../../components/Loaded';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { t } from '../../i18n';
import { Image } from '../../platform/Image';
import { notYetShown } from '../../platform/outOfSight';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { useHome } from './useHome';
import { useScroll } from './useScroll';

const logo: number = require('../../../assets/images/logo/mirel.png');
const searchIcon: number = require('../../../assets/images/search/search.png');

/** Blocks that load late above the visible ones don't move them. */
const LATE_BLOCKS = { minIndexForVisible: 0 };

/** The home page. */
export function Discover() {
  const { navigation, actions, isAwaited, page } = useHome();
  const { drawn, isAway, toTop, scroller } = useScroll(page.content.length);
  const refreshControl = useRefreshControl(page);
  const search = useSearch();
  const empty = (
    <View style={styles.empty}>
      <PrimaryButton isActive text={t('go_shopping')} onPress={() => navigation.navigate('Shop')} />
    </View>
  );
  return (
    <SearchablePage isLanding search={search}>
      <Image source={logo} style={styles.logo} />
      <View testID="brsd_searchblock_component">
        <KorSearchInput lable={t('search_products')} searchSource={searchIcon} onPress={search.open} />
      </View>
      <View style={styles.list}>
        <ScrollView
          {...scroller}
          showsVerticalScrollIndicator={false}
          maintainVisibleContentPosition={LATE_BLOCKS}
          refreshControl={refreshControl}
          style={isAwaited && notYetShown}
          contentContainerStyle={styles.page}
        >
          <Loaded {...page} skeleton={null} empty={empty}>
            {(views) =>
              views
                .slice(0, drawn)
                .map((view) => <ContentBlock key={view.key} view={view} actions={actions} />)
            }
          </Loaded>
        </ScrollView>
        {isAwaited && (
          <View style={StyleSheet.absoluteFill}>
            <KorLandingSkeleton />
          </View>
        )}
      </View>
      {isAway && <KorBackToTop onPress={toTop} />}
    </SearchablePage>
  );
}

const styles = StyleSheet.create({
  logo: {
    alignSelf: 'center',
    width: ofWidth(18.13),
    height: ofHeight(9.6),
  },
  list: { flex: 1, marginTop: 8 },
  page: { paddingBottom: 32 },
  empty: { marginTop: ofHeight(20), marginHorizontal: ofWidth(7) },
});
