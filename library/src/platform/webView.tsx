import { applicationId } from 'expo-application';
import { useState } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { IS_IOS } from './device';
import { tellHeight } from './pageHeight';

interface AddressProps {
  /** Names the page for screen readers. */
  title: string;
  url: string;
  onLoad: () => void;
  style: StyleProp<ViewStyle>;
}

/** A page of the web. Players refuse to work for an app that doesn't say who it is. */
export function WebPage({ title, url, onLoad, style }: AddressProps) {
  return (
    <WebView
      accessibilityLabel={title}
      source={{ uri: url, headers: { Referer: `https://${applicationId}` } }}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      onLoadEnd={onLoad}
      style={style}
    />
  );
}

export interface HtmlProps {
  /** Names the page for screen readers. */
  title: string;
  html: string;
  /** Where its relative links begin. */
  baseUrl: string;
  /** The page never leaves its place: links are told instead. */
  onLink: (url: string) => void;
  onMessage: (text: string) => void;
  onLoad: () => void;
}

/** HTML with scripts and styles of its own, as tall as its content. */
export function HtmlPage({ title, html, baseUrl, onLink, onMessage, onLoad }: HtmlProps) {
  const [height, setHeight] = useState(1);
  return (
    <WebView
      accessibilityLabel={title}
      source={{ html, baseUrl }}
      scrollEnabled={false}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      injectedJavaScript={tellHeight}
      onLoadEnd={onLoad}
      onMessage={({ nativeEvent: { data } }) => {
        const [, told] = /^height (\d+)$/.exec(data) ?? [];
        if (told) setHeight(Number(told));
        else onMessage(data);
      }}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        if (!isTopFrame) return true; // iPhones report the frames of videos, too
        if (url === baseUrl) return IS_IOS; // and the HTML itself
        if (!url.endsWith('about:blank')) onLink(url);
        return false;
      }}
      // Android crashes when it draws a fully opaque web view inside a list that scrolls.
      style={{ height, opacity: 0.99 }}
    />
  );
}

export interface PaymentFrameProps {
  url: string;
  /** Each address that the page goes to. */
  onAddress: (url: string) => void;
  onLoad: () => void;
  onError: () => void;
}

/** A payment provider's page. It gets no file of the phone, and goes nowhere but on the web. */
export function PaymentFrame({ url, onAddress, onLoad, onError }: PaymentFrameProps) {
  return (
    <WebView
      source={{ uri: url }}
      originWhitelist={['http://*', 'https://*']}
      allowFileAccess={false}
      enableApplePay
      onNavigationStateChange={({ url: address }) => onAddress(address)}
      onLoadEnd={onLoad}
      onError={onError}
      style={{ flex: 1 }}
    />
  );
}
