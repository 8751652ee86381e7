import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { isRTL } from '../../platform/direction';
import { HtmlPage } from '../../platform/webView';
import { getBaseURL } from '../../api/environments';
import { ofHeight } from '../../theme/sizes';
import { KorLoader } from '../notices/KorLoader';

/** The title is hidden because the screen's header shows it. */
const pageOf = (html: string, css: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, user-scalable=no">
<style>
${css}
body { margin: 0; padding: 8px 4%; font-family: system-ui, sans-serif }
.staticPage { direction: ${isRTL ? 'rtl' : 'ltr'} }
.staticPage h1 { display: none }
.staticPage img { display: block; max-width: 100%; height: auto }
</style>
${html}`;

interface Props {
  title: string;
  htmlData: string;
  cssData: string;
}

const ignore = () => {};

/** The HTML of an information page. */
export function KorHtmlWebView({ title, htmlData, cssData }: Props) {
  const [isLoaded, setLoaded] = useState(false);
  return (
    <ScrollView contentContainerStyle={!isLoaded && styles.loading}>
      <KorLoader loading={!isLoaded} />
      <HtmlPage
        title={title}
        html={pageOf(htmlData, cssData)}
        baseUrl={getBaseURL()}
        onLink={ignore}
        onMessage={ignore}
        onLoad={() => setLoaded(true)}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ loading: { height: ofHeight(30) } });
