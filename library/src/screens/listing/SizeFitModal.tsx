import { StyleSheet } from 'react-native';
import { SIZE_GUIDE_URL1 } from '../../api/product';
import { request } from '../../api/request';
import { KorHtmlWebView } from '../../components/blocks/KorHtmlWebView';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Loaded, type Load } from '../../components/Loaded';
import { Sheet } from '../../components/Sheet';
import { useLoad } from '../../components/useLoad';
import { staticPage, type StaticPage } from '../../domain/content/staticPage';
import { i18n, t } from '../../i18n';
import { followPageLink } from '../../services/pageLinks';
import { family } from '../../theme/fonts';
import { fontsZr } from '../../theme/fontsZr';
import { lightTheme as theme } from '../../theme/palettes';
import { views } from '../../views';

/** Loads the page with the sizes. */
export const useSizeGuide = () => useLoad(() => request(SIZE_GUIDE_URL1(i18n.locale), staticPage));

const css = `
html body { background: #fff }
.sizeGuide .title { padding-bottom: 12px; border-bottom: 1px solid #ddd; text-align: center; font-size: 20px }
.sizeGuide .tabs ul { justify-content: center; gap: 24px }
.sizeGuide .tabs li a { padding: 0; border: 0; background: none; color: #000 }
.sizeGuide .tabs li span { display: block; padding: 8px 0; border-bottom: 2px solid transparent; font-size: 13px }
.sizeGuide .tabs .active span { border-color: #000 }
.sizeGuide .alignRight { float: right }
.sizeGuide .dataWrap { padding-top: 16px; text-align: center }
.sizeGuide .dataWrap li a { display: flex; align-items: center; justify-content: space-between }
.sizeGuide .dataWrap table { font-size: 13px }
.sizeGuide th, .sizeGuide td:first-child { text-align: center }`;

/** Removes the title from the page: the header of the sheet shows it. */
const withoutTitle = (html: string) => html.replace(t('size_and_fit').replace('&', '&amp;'), '');

interface Props {
  /** Loaded by the caller, so that it isn't requested each time the sheet opens. */
  guide: Load<StaticPage>;
  onClose: () => void;
}

/** The size guide above the current screen. */
export function SizeFitModal({ guide, onClose }: Props) {
  const heading = t('size_and_fit');
  const Html = views.KorHtmlWebView ?? KorHtmlWebView;
  return (
    <Sheet isTall isBare title={heading} onClose={onClose}>
      <KorPrimaryHeader back label={heading} labelStyle={styles.heading} onPress={onClose} />
      <Loaded {...guide}>
        {(page) => (
          <Html
            title={heading}
            htmlData={withoutTitle(page.html)}
            cssData={page.css + css}
            onLink={(href) => followPageLink(href)}
          />
        )}
      </Loaded>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  heading: { fontFamily: family(fontsZr.sans_medium, 'GE_SS_Text_Medium'), color: theme.black },
});
