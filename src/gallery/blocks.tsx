import { ContentBlock } from 'brisalde/components/blocks/ContentBlock';
import { KorLandingSkeleton } from 'brisalde/components/blocks/KorLandingSkeleton';
import { contentViews, homeRules } from 'brisalde/domain/content/contentWalk';
import { i18n } from 'brisalde/i18n';
import { useAppDispatch, useAppSelector } from 'brisalde/state/hooks';
import { GetSuperCTAData, getSuperCTABlocks } from 'brisalde/state/home';
import { getSelectedStore } from 'brisalde/state/selection';
import { useEffect } from 'react';
import { View } from 'react-native';
import { toastCallbackOf } from './shelf';
import { getMarketConfigs } from 'brisalde/state/app';

const PAGE = '/rest/v1/page/advanced?url=all-blocks';

const actions = {
  openLink: toastCallbackOf('Opens'),
  openMessage: toastCallbackOf('Opens'),
  openRecommendation: toastCallbackOf('Opens'),
  openProduct: toastCallbackOf('Opens'),
  openDeal: toastCallbackOf('Opens'),
  openBannerLink: toastCallbackOf('Opens'),
};

/** A content page of the sandbox with every kind of block that the home page shows. */
export function Blocks() {
  const dispatch = useAppDispatch();
  const market = useAppSelector(getMarketConfigs).are;
  const blocks = useAppSelector(getSuperCTABlocks);
  useEffect(() => {
    if (!market) return;
    dispatch(getSelectedStore('are'));
    dispatch(GetSuperCTAData({ locale: i18n.locale, deeplink: PAGE }));
  }, [dispatch, market]);
  if (!blocks.length) return <KorLandingSkeleton />;
  return (
    <View>
      {contentViews(blocks, homeRules).map((view) => (
        <ContentBlock key={view.key} view={view} actions={actions} />
      ))}
    </View>
  );
}
