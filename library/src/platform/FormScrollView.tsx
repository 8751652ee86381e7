import { type Ref, useImperativeHandle, useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, type ScrollViewProps, TextInput, type View } from 'react-native';
import { IS_IOS } from './device';

interface Props extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/**
 * A form that scrolls. When the keyboard opens and takes a part of its height, the field that the shopper types into
 * stays in view: Android scrolls there itself, iPhones don't.
 */
export function FormScrollView({ ref, ...props }: Props) {
  const page = useRef<ScrollView>(null);
  const content = useRef<View>(null!);
  useImperativeHandle(ref, () => page.current!);

  function showField({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const centre = (_x: number, y: number, _width: number, height: number) =>
      page.current?.scrollTo({ y: y + (height - layout.height) / 2 });
    TextInput.State.currentlyFocusedInput()?.measureLayout(content.current, centre);
  }

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...props}
      ref={page}
      innerViewRef={content}
      onLayout={IS_IOS ? showField : undefined}
    />
  );
}
