import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorSegmentView } from '../../components/buttons/KorSegmentView';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Loaded } from '../../components/Loaded';
import { KorNormalMessage } from '../../components/notices/KorNormalMessage';
import { Notice } from '../../components/notices/Notice';
import { KorLocationSearch, SEARCH_HEIGHT } from '../../components/stores/KorLocationSearch';
import { KorStoreSection } from '../../components/stores/KorStoreSection';
import { i18n, t } from '../../i18n';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useMonitoringView } from '../../services/analytics/screenNames';
import { useAppSelector } from '../../state/hooks';
import { getDeliveryPromptMsg, getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_14, Wrapper } from '../../theme/text';
import { usePlaces } from '../../components/usePlaces';
import { StoreMap } from './StoreMap';
import { useStoreChoice } from './useStoreChoice';

/** Chooses the store or collection point where the order is collected. */
export default function CnCCheckout() {
  useMonitoringView(ScreenNames.ClickCollectPage);
  useEffect(() => callDYPageViewEvent('Click & Collect', 'OTHER'), []);
  // The addresses of stores need the names of areas.
  usePlaces();
  const prompt = useAppSelector(getDeliveryPromptMsg);
  const example = useAppSelector(getMarketConfig)?.search_placeholder?.[i18n.locale];
  const choice = useStoreChoice();
  const { stores, chosen } = choice;
  const [view, setView] = useState<0 | 1>(0);
  const [isWhole, setWhole] = useState(false);

  function changeView(index: 0 | 1) {
    setView(index);
    setWhole(index === 1 && !!chosen);
  }

  return (
    <Wrapper>
      {!isWhole && <KorPrimaryHeader back label={t('find_your_nearest_store')} />}
      {!isWhole && choice.isAbroad && prompt && <KorNormalMessage message={prompt} />}
      <View style={styles.page}>
        {!isWhole && (
          <View style={styles.top}>
            <KorSegmentView
              tab1title={t('list_view')}
              tab2title={t('map_view')}
              selectedIndex={view}
              onPressTab={changeView}
            />
          </View>
        )}
        {stores.hasFailed && !stores.isLoading && !!stores.content?.length && (
          <Notice
            message={t('something_went_wrong')}
            clickText={t('try_again')}
            onPressRightText={stores.load}
          />
        )}
        <View style={[styles.page, stores.isLoading && styles.old]}>
          <Loaded {...stores} empty={<BodyText_14 style={styles.none}>{t('no_store_found')}</BodyText_14>}>
            {(content) =>
              view ? (
                <StoreMap {...choice} stores={content} isWhole={isWhole} onResize={setWhole} />
              ) : (
                <KorStoreSection
                  label={t('find_your_nearest_store')}
                  storeItems={content}
                  chosen={chosen?.store_code}
                  onChoose={({ store_code }) => choice.choose(store_code)}
                />
              )
            }
          </Loaded>
        </View>
        {!view && chosen && (
          <View style={styles.foot}>
            <PrimaryButton
              text={t('select_store')}
              testID="brsd_primarybutton_select_storet"
              isActive
              onPress={() => {
                choice.report(chosen);
                choice.select(chosen);
              }}
            />
          </View>
        )}
        <KorLocationSearch
          title={t('collection_search')}
          placeholder={example || t('location_place_holder')}
          onChoose={(id) => void choice.choosePlace(id)}
          isNearShopper={choice.isNearShopper}
          isLocating={choice.isLocating}
          onLocate={choice.locate}
          style={isWhole && styles.away}
        />
      </View>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { paddingTop: SEARCH_HEIGHT + ofHeight(1.5), paddingHorizontal: GUTTER, paddingBottom: ofHeight(1.5) },
  old: { opacity: 0.5 },
  none: { padding: GUTTER, textAlign: 'center', color: theme.subheader },
  foot: {
    padding: GUTTER,
    borderTopWidth: 1,
    borderTopColor: theme.price_border,
    backgroundColor: theme.white,
  },
  away: { display: 'none' },
});
