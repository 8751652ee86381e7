import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished, vi } from 'vitest';

const ignore = () => {};

/** An element that keeps nothing of what is drawn into it, because Node has no DOM. */
const element = (): object => ({
  nodeType: 1,
  tagName: 'main',
  style: {},
  addEventListener: ignore,
  removeEventListener: ignore,
  setAttribute: ignore,
  removeAttribute: ignore,
  appendChild: ignore,
  insertBefore: ignore,
  removeChild: ignore,
  ownerDocument: {
    defaultView: window,
    addEventListener: ignore,
    createElement: element,
    createTextNode: element,
  },
});

/**
 * Renders components with their effects, until the test ends. Tests read what the components do, not what they draw. Returns a
 * function that renders them anew.
 */
export function mount(content: ReactNode) {
  vi.stubGlobal('window', { document: {}, HTMLIFrameElement: class {} });
  const root = createRoot(element() as never);
  onTestFinished(() => root.unmount());
  root.render(content);
  return (next: ReactNode) => root.render(next);
}
