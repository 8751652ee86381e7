import { type ComponentPropsWithRef, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { Pressable as Toolkit, type View } from 'react-native';
import { monitoring } from './sdk/monitoring';

type Props = ComponentPropsWithRef<typeof Toolkit>;

/**
 * react-native-web drops `aria-disabled` from buttons that can still be pressed, for example to show what is
 * missing.
 */
export function Pressable({ ref, 'aria-disabled': isUnavailable, onPress, ...props }: Props) {
  const view = useRef<View>(null);
  useImperativeHandle(ref, () => view.current!);
  useLayoutEffect(() => {
    if (isUnavailable === undefined) return;
    const element = view.current as unknown as Element;
    element.ariaDisabled = `${isUnavailable}`;
    return () => {
      element.ariaDisabled = null;
    };
  }, [isUnavailable]);
  return <Toolkit ref={view} onPress={monitoring.reportPresses(props.testID, onPress)} {...props} />;
}
