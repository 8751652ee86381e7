import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { bannerkeys, bannerLink, staticPageOf, type BannerLink } from '../../domain/links/bannerLinks';
import type { PersonalisedBanner } from '../../domain/content/blocks';
import { videoLinkIn } from '../../domain/content/videoLink';
import { json, raw } from '../../domain/read';
import { i18n, t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { IS_BROWSER, IS_IOS } from '../../platform/device';
import { personalisation } from '../../platform/sdk/personalisation';
import { HtmlPage } from '../../platform/webView';
import { getDYFonts } from '../../state/app';
import { useAppSelector } from '../../state/hooks';
import { lightTheme as theme } from '../../theme/palettes';
import { Shape } from '../Skeleton';
import { KorVideoBlock } from './KorVideoBlock';
import { bannerPage } from './bannerPage';

interface Props {
  data: PersonalisedBanner;
  navigateUrl: (link: BannerLink) => void;
  /** Called with a message of the banner's script, or when a link to a page of its campaign was tapped. */
  onVisible?: (message?: unknown) => void;
}

function Banner({ html, navigateUrl, onVisible }: Omit<Props, 'data'> & { html: string }) {
  const navigation = useNavigation();
  const [isLoading, setLoading] = useState(true);
  const fonts = useAppSelector(getDYFonts)[IS_IOS ? 'ios' : 'android'];
  const page = useMemo(() => bannerPage(html, fonts, i18n.locale), [html, fonts]);

  const follow = useCallback(
    (address: string) => {
      if (address.includes('/MLP/')) onVisible?.();
      const URI = staticPageOf(address);
      if (URI !== undefined) return navigation.push('StaticPages', { URI });
      const link = bannerLink(address);
      if (!link) return;
      navigateUrl(link);
      personalisation.trackEvent('DY Banner Click Event', { deeplink: link.url });
    },
    [navigateUrl, navigation, onVisible],
  );

  const receiveMessage = useCallback(
    (text: string) => {
      const message = text.includes('jsonCTA') ? json(raw)(text) : undefined;
      if (message) onVisible?.(message);
    },
    [onVisible],
  );

  return (
    <>
      {isLoading && <Shape style={styles.skeleton} />}
      <View collapsable={false} style={isLoading && styles.outOfSight}>
        <HtmlPage
          title={t('Offers')}
          html={page}
          baseUrl={bannerkeys.baseUrl}
          onLink={follow}
          onMessage={receiveMessage}
          onLoad={() => setLoading(false)}
        />
      </View>
    </>
  );
}

/**
 * A personalised banner: HTML with its own script and styles. YouTube's player shows nothing in the HTML of iPhones and
 * browsers, which don't tell it who embeds it.
 */
export function KorBannerWebView({ data: { selectedVar }, ...rest }: Props) {
  const film =
    (IS_IOS || IS_BROWSER) && selectedVar.includes('https://www.youtube.com/embed')
      ? videoLinkIn(selectedVar)
      : undefined;
  return (
    <View testID="brsd_korbannerwebview_AutoHeightWeb_View" style={styles.banner}>
      {film ? <KorVideoBlock videoLink={film} /> : <Banner html={selectedVar} {...rest} />}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { backgroundColor: theme.callerBorderColor },
  outOfSight: { height: 0, overflow: 'hidden' },
  skeleton: { height: 230, marginTop: 20, marginHorizontal: 10 },
});
