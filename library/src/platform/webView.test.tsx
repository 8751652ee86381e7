import { renderToStaticMarkup } from 'react-dom/server';
import type { WebViewProps } from 'react-native-webview';
import { expect, test, vi } from 'vitest';

let view: WebViewProps;
vi.mock('expo-application', () => ({}));
vi.mock('react-native-webview', () => ({ WebView: (props: WebViewProps) => void (view = props) }));

/** Draws a payment page as phones do. */
async function drawPaymentFrame() {
  const { PaymentFrame } = await vi.importActual<typeof import('./webView')>('./webView.tsx');
  const listeners = { onAddress: vi.fn(), onAppLink: vi.fn(), onLoad: vi.fn(), onError: vi.fn() };
  renderToStaticMarkup(<PaymentFrame url="https://bank.example/" {...listeners} />);
  return listeners;
}

test('an iPhone may load a frame whose content is part of the payment page', async () => {
  await drawPaymentFrame();
  const frame = { url: 'about:srcdoc', isTopFrame: false } as never;
  expect(view.onShouldStartLoadWithRequest!(frame)).toBe(true);
});

test('a payment page that the phone has ended to save memory has failed, so that it can be opened again', async () => {
  const { onError } = await drawPaymentFrame();
  view.onContentProcessDidTerminate!({} as never); // iPhones
  view.onRenderProcessGone!({} as never); // Android
  expect(onError).toHaveBeenCalledTimes(2);
});
