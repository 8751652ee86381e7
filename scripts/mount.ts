import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished, vi } from 'vitest';

/**
 * Renders components with their effects, until the test ends. They must draw nothing, because module tests have no DOM.
 * Returns a function that renders them anew.
 */
export function mount(content: ReactNode) {
  const target = { addEventListener() {} };
  const window = { document: {}, HTMLIFrameElement: class {} };
  vi.stubGlobal('window', window);
  const ownerDocument = { ...target, defaultView: window };
  const root = createRoot({ ...target, nodeType: 1, tagName: 'main', ownerDocument } as never);
  onTestFinished(() => root.unmount());
  root.render(content);
  return (next: ReactNode) => root.render(next);
}
