import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingCover } from '../../components/notices/LoadingCover';
import { observable } from '../../platform/observable';
import { invisibleStyle } from '../../platform/outOfSight';
import { PaymentFrame } from '../../platform/webView';
import { openBankApp } from '../../services/payments/bankApp';
import {
  openPages,
  handlePageFailure,
  handlePageLoad,
  handlePageAddress,
} from '../../services/payments/pages';

interface ShownFrame {
  pageId: string;
  /** The position of the frame in the window. */
  top: number;
  height: number;
  /** The shopper sees the page, but can't use it yet. */
  isSettling: boolean;
}

/** The frame that the shopper sees. */
export const shownFrame = observable<ShownFrame | undefined>(undefined);

/** The frames of all open payment pages. Those that the shopper has left stay loaded, hidden. */
export function PaymentFrames() {
  const pages = openPages.useValue();
  const shown = shownFrame.useValue();
  const layer = useRef<View>(null);
  const [layerTop, setLayerTop] = useState(0);
  return (
    <View
      ref={layer}
      onLayout={() => layer.current?.measureInWindow((_x, top) => setLayerTop(top))}
      style={styles.layer}
    >
      {pages.map(({ id, url }) => {
        const isShown = shown?.pageId === id;
        const place = isShown && { top: shown.top - layerTop, height: shown.height };
        return (
          <View
            key={id}
            collapsable={false}
            aria-hidden={!isShown}
            style={[styles.frame, isShown ? place : styles.hidden]}
          >
            <PaymentFrame
              url={url}
              onAddress={(address) => handlePageAddress(id, address)}
              onAppLink={(link) => void openBankApp(link)}
              onLoad={() => handlePageLoad(id)}
              onError={(showsLastPage) => handlePageFailure(id, showsLastPage)}
            />
            {isShown && shown.isSettling && <LoadingCover />}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  frame: { position: 'absolute', start: 0, end: 0, top: 0, height: '100%' },
  hidden: invisibleStyle,
});
