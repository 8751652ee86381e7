import { useLayoutEffect, useRef, type ComponentProps } from 'react';
import { View } from 'react-native';
import type { LateHead as PhoneHead, useLateHead as usePhoneHead } from './LateHead';

/** Browsers let a view scroll along by themselves, but not at its top. */
export function LateHead({ isComplete, ...rest }: ComponentProps<typeof PhoneHead>) {
  const view = useRef<View>(null);
  /** Its height as long as it is incomplete. */
  const height = useRef<number>(undefined);
  useLayoutEffect(() => {
    if (isComplete && height.current === undefined) return;
    const { offsetHeight, parentElement } = view.current as unknown as HTMLElement;
    const scroller = parentElement!.parentElement!;
    const grown = offsetHeight - (height.current ?? offsetHeight);
    height.current = isComplete ? undefined : offsetHeight;
    if (grown > 0 && scroller.scrollTop === 0) scroller.scrollTop = grown;
  });
  return <View ref={view} {...rest} />;
}

export const useLateHead: typeof usePhoneHead = () => ({ maintainVisibleContentPosition: undefined });
