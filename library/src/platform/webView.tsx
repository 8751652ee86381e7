import { applicationId } from 'expo-application';
import { useRef, useState, type ReactElement } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { WebView, type WebViewProps } from 'react-native-webview';
import { IS_IOS } from './device';
import { heightScript } from './pageHeight';

interface PageProps extends WebViewProps {
  /** Draws what covers a page that can't be loaded. `load` loads it again. */
  renderFailure?: (load: () => void) => ReactElement;
}

/** A page that the phone ends to save memory would stay blank, so it is loaded again. */
function Page({ renderFailure, ...props }: PageProps) {
  const [loads, setLoads] = useState(1);
  const loadAgain = () => setLoads(loads + 1);
  return (
    <WebView
      key={loads}
      // Links and forms that ask for a new window open in the same one, as on iPhones. On Android a new one is invisible.
      setSupportMultipleWindows={false}
      onContentProcessDidTerminate={loadAgain}
      onRenderProcessGone={loadAgain}
      renderError={renderFailure && (() => renderFailure(loadAgain))}
      {...props}
    />
  );
}

interface AddressProps {
  /** Names the page for screen readers. */
  title: string;
  url: string;
  onLoad: () => void;
  renderFailure: NonNullable<PageProps['renderFailure']>;
  style: StyleProp<ViewStyle>;
}

/** A web page. Video players require the app to send a referrer. */
export function WebPage({ title, url, onLoad, renderFailure, style }: AddressProps) {
  return (
    <Page
      accessibilityLabel={title}
      source={{ uri: url, headers: { Referer: `https://${applicationId}` } }}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      onLoadEnd={onLoad}
      renderFailure={renderFailure}
      style={style}
    />
  );
}

export interface HtmlProps {
  /** Names the page for screen readers. */
  title: string;
  html: string;
  /** The base URL of relative links. */
  baseUrl: string;
  /** Called with the URL of a tapped link, which the page itself doesn't open. */
  onLink: (url: string) => void;
  onMessage: (text: string) => void;
  onLoad: () => void;
}

/** HTML with its own scripts and styles, as high as its content. */
export function HtmlPage({ title, html, baseUrl, onLink, onMessage, onLoad }: HtmlProps) {
  const [height, setHeight] = useState(1);
  return (
    <Page
      accessibilityLabel={title}
      source={{ html, baseUrl }}
      scrollEnabled={false}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      injectedJavaScript={heightScript}
      onLoadEnd={onLoad}
      onMessage={({ nativeEvent: { data } }) => {
        const [, reportedHeight] = /^height (\d+)$/.exec(data) ?? [];
        if (reportedHeight) setHeight(Number(reportedHeight));
        else onMessage(data);
      }}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        if (isTopFrame === false) return true; // iPhones also report the frames of videos
        if (url === baseUrl) return IS_IOS; // iPhones also report the HTML itself
        if (!url.endsWith('about:blank')) onLink(url);
        return false;
      }}
      // Android crashes when a fully opaque web view is rendered in a scrolling list.
      style={{ height, opacity: 0.99 }}
    />
  );
}

export interface PaymentFrameProps {
  url: string;
  /** Called with each URL that the page navigates to. */
  onAddress: (url: string) => void;
  /**
   * Called with a link that isn't a web page, such as that of a bank's app, when the shopper has tapped the page.
   * Browsers don't report such links.
   */
  onAppLink: (link: string) => void;
  onLoad: () => void;
  /**
   * Called when a page can't be loaded. An iPhone then goes on showing the last page, if there was one, and the shopper can
   * try again there: `showsLastPage` is true.
   */
  onError: (showsLastPage: boolean) => void;
}

/** The page of a payment provider. It has no access to files and can only open web pages. */
export function PaymentFrame({ url, onAddress, onAppLink, onLoad, onError }: PaymentFrameProps) {
  const isTapped = useRef(false);
  const hasLoaded = useRef(false);
  return (
    <Page
      source={{ uri: url }}
      // With this list, all links reach `onShouldStartLoadWithRequest`. Without it, the web view would open links such as
      // those of bank apps by itself, and only the kinds that the native projects name.
      originWhitelist={['*']}
      onTouchStart={() => {
        isTapped.current = true;
      }}
      onShouldStartLoadWithRequest={({ url: link }) => {
        // iPhones also ask about the frames in the page. "about:srcdoc" is one whose content is part of the page.
        if (/^(https?:|about:(blank|srcdoc))/i.test(link)) return true;
        // The web view needs its answer first. Android waits for 250 ms, then it loads the link, which breaks the page.
        if (isTapped.current) setTimeout(onAppLink, 0, link);
        isTapped.current = false;
        return false;
      }}
      allowFileAccess={false}
      enableApplePay
      onNavigationStateChange={({ url: address }) => {
        if (/^https?:/i.test(address)) onAddress(address);
      }}
      onLoad={() => {
        hasLoaded.current = true;
      }}
      onLoadEnd={onLoad}
      onError={(event) => {
        event.preventDefault(); // Otherwise the library covers the page with an English text about the error.
        onError(IS_IOS && hasLoaded.current);
      }}
      // The page must not be loaded again: the shopper may have paid there, such as in the app of the bank.
      onContentProcessDidTerminate={() => onError(false)}
      onRenderProcessGone={() => onError(false)}
      style={{ flex: 1 }}
    />
  );
}
