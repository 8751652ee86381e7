import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getBaseURL } from '../../api/environments';
import { json, record, text } from '../../domain/read';
import { isRTL } from '../../platform/direction';
import { HtmlPage } from '../../platform/webView';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight } from '../../theme/sizes';
import { KorLoader } from '../notices/KorLoader';

/**
 * A script for the page. It reports the page's title when the page is ready, and the `href` of each tapped link as written
 * in the HTML. If the link is a tab, the script also shows the content of that tab.
 */
const bridge = `<script>
document.addEventListener('DOMContentLoaded', function () {
  function all(selector) { return [].slice.call(document.querySelectorAll(selector)); }
  function post(message) { ReactNativeWebView.postMessage(JSON.stringify(message)); }
  var title = all('.staticPage h1').map(function (heading) { return heading.textContent; }).join('');
  document.addEventListener('click', function (tap) {
    var link = tap.target.closest('a');
    if (!link) return;
    tap.preventDefault();
    if (link.closest('.navTab, .tableRow')) {
      all('.tableRow .textBlock, .navTab li a, .tableRow a').forEach(function (each) {
        each.classList.remove('active');
      });
      link.classList.add('active');
      var content = document.getElementById('data-' + link.dataset.id);
      if (content) content.classList.add('active');
    }
    post({ title: title, page: link.getAttribute('href') || undefined });
  });
  post({ title: title });
});
</script>`;

const bridgeMessage = json(record({ title: text, page: text }));

/**
 * Repairs what the content service writes: it escapes some characters twice, and doesn't close the paragraph that ends with a
 * link and a full stop.
 */
const repaired = (html: string) =>
  html.replaceAll('&amp;', '&').replace('</a>.', '.</a></p>').replaceAll('&nbsp;', ' ');

/** The shop's style sheet can replace the font of the first rule. The title is hidden: the screen's header shows it. */
const pageOf = (html: string, css: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>
body { font-family: system-ui, sans-serif }
${css}
body { margin: 0; padding: 8px 2%; background: ${theme.app_background} }
.staticPage { direction: ${isRTL ? 'rtl' : 'ltr'} }
.staticPage h1 { display: none }
.staticPage strong { font-weight: bold }
.staticPage img { display: block; max-width: 100%; height: auto }
.staticPage table { border-collapse: collapse; margin-bottom: 20px; line-height: 1.5; font-size: 9px; text-align: center }
.staticPage tr { display: table-row; vertical-align: inherit }
.staticPage td, .staticPage th { display: table-cell; vertical-align: inherit; margin: 0; box-sizing: border-box }
.clearfix::after { content: ""; display: table; clear: both }
</style>
${bridge}
${repaired(html)}`;

interface Props {
  /** Names the page for screen readers. */
  title: string;
  htmlData: string;
  cssData: string;
  /** Called with the text of the page's own heading, if it has one. */
  onTitle?: (title: string) => void;
  /** Called with the `href` of a tapped link. The page itself opens no links. */
  onLink: (href: string) => void;
}

const ignore = () => {};

/** The HTML of an information page. */
export function KorHtmlWebView({ title, htmlData, cssData, onTitle, onLink }: Props) {
  const [isLoaded, setLoaded] = useState(false);
  function receive(data: string) {
    const message = bridgeMessage(data);
    if (message?.page !== undefined) onLink(message.page);
    else if (message?.title !== undefined) onTitle?.(message.title.trim());
  }
  return (
    <ScrollView contentContainerStyle={!isLoaded && styles.loading}>
      <KorLoader loading={!isLoaded} />
      <HtmlPage
        title={title}
        html={pageOf(htmlData, cssData)}
        baseUrl={getBaseURL()}
        onLink={ignore}
        onMessage={receive}
        onLoad={() => setLoaded(true)}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ loading: { height: ofHeight(30) } });
