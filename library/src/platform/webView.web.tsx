import { useEffect, useRef, useState, type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { heightScript } from './pageHeight';
import type { HtmlProps, PaymentFrameProps, WebPage as PhoneWebPage } from './webView';

export function WebPage({ title, url, onLoad, style }: ComponentProps<typeof PhoneWebPage>) {
  return (
    <iframe
      title={title}
      src={url}
      loading="lazy"
      allow="autoplay; encrypted-media; picture-in-picture; fullscreen"
      referrerPolicy="strict-origin-when-cross-origin"
      onLoad={onLoad}
      style={{ border: 0, ...(StyleSheet.flatten(style) as object) }}
    />
  );
}

/**
 * Provides the message function of a phone's web view. When a link or a script opens a URL, the URL is reported
 * instead; if a tap opens several, only the last one.
 */
const bridge = `<script>
window.ReactNativeWebView = { postMessage: function (text) { parent.postMessage(text, '*') } };
(function () {
  var reporting;
  function open(url) {
    var link = document.createElement('a');
    link.href = url;
    clearTimeout(reporting);
    reporting = setTimeout(function () { parent.postMessage('link ' + link.href, '*') });
  }
  window.appLocation = { set href(url) { open(url) }, assign: open, replace: open };
  window.open = function (url) { if (url) open(url); return null };
  addEventListener('click', function (tap) {
    var link = tap.target.closest('a[href]:not([href^="javascript:"])');
    if (!link || tap.defaultPrevented) return;
    tap.preventDefault();
    open(link.href);
  });
})();
${heightScript}
</script>`;

/**
 * The frame is as high as its page. Where scroll bars take up space, one would still stay beside the page. A page that is too
 * wide, such as one with a table, can be scrolled sideways.
 */
const scrolling = '<style>html { overflow-y: hidden }</style>';

/**
 * Makes scripts use the `appLocation` of the bridge instead of `location`. Browsers don't let a page replace `location`
 * itself, and a sandboxed frame has no event that reports a change of it.
 */
const withAppLocation = (html: string) =>
  html
    .replace(/\b(?:(?:window|document|self|top|parent)\.)+(?=location\b)/g, '')
    .replace(/(^|[^\w$.])location\.(?=href\s*=[^=]|assign\(|replace\()/g, '$1appLocation.')
    // Only at the start of a statement: elsewhere `location =` declares a variable or belongs to a query.
    .replace(/((?:[;{})\n]|&&|<script>|\bon\w+=["'])\s*)location\s*=(?!=)/g, '$1appLocation.href =');

/**
 * The frame is sandboxed without the app's origin, so that it can access neither the app's data nor its
 * document. It can only send messages.
 */
export function HtmlPage({ title, html, baseUrl, onLink, onMessage, onLoad }: HtmlProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [height, setHeight] = useState(1);
  useEffect(() => {
    const receive = ({ source, data }: MessageEvent<unknown>) => {
      if (source !== frame.current?.contentWindow || typeof data !== 'string') return;
      const [, kind, value] = /^(height|link) (.*)$/s.exec(data) ?? [];
      if (kind === 'height') setHeight(Number(value));
      else if (kind === 'link') onLink(value);
      else onMessage(data);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [onLink, onMessage]);
  return (
    <iframe
      ref={frame}
      title={title}
      sandbox="allow-scripts"
      srcDoc={`<!doctype html><base href="${baseUrl}">${scrolling}${bridge}${withAppLocation(html)}`}
      onLoad={onLoad}
      style={{ display: 'block', width: '100%', height, border: 0 }}
    />
  );
}

/**
 * The frame is sandboxed without the app's origin, so the app can't read its URL. Instead, the page to which the
 * provider redirects at the end sends its URL in a message, with the name of this frame, which is new for each payment.
 */
export function PaymentFrame({ url, onAddress, onLoad, onError }: PaymentFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [name] = useState(() => crypto.randomUUID());
  useEffect(() => {
    const receive = ({ source, origin, data }: MessageEvent<unknown>) => {
      if (source !== frame.current?.contentWindow || origin !== 'null' || typeof data !== 'string') return;
      const [sender, address] = data.split(' ');
      if (sender === name && address) onAddress(address);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [name, onAddress]);
  return (
    <iframe
      ref={frame}
      name={name}
      title={new URL(url).hostname}
      src={url}
      sandbox="allow-scripts allow-forms"
      referrerPolicy="no-referrer"
      // Browsers report a page as loaded even if they can't reach it.
      onLoad={() => (navigator.onLine ? onLoad() : onError(false))}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
