import { createContext, type Ref, useImperativeHandle, useRef } from 'react';
import { type NativeMethods, ScrollView, type ScrollViewProps, TextInput, type View } from 'react-native';
import { IS_IOS } from './device';
import { hideKeyboard } from './keyboard';

/** Scrolls to a field into which nothing is typed, such as a choice. Phones can give the focus to text fields only. */
export const ShowInForm = createContext<(field: View) => void>(() => {});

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
  const height = useRef(0);
  useImperativeHandle(ref, () => page.current!);

  /** Scrolls a field to the middle, but not beyond an end of the form: an iPhone would not scroll back from there. */
  function centre(field: Pick<NativeMethods, 'measureLayout'> | null) {
    field?.measureLayout(content.current, (_x, y, _width, fieldHeight) =>
      content.current.measure((_x, _y, _width, formHeight) => {
        const end = Math.max(0, formHeight - height.current);
        page.current?.scrollTo({ y: Math.min(Math.max(0, y + (fieldHeight - height.current) / 2), end) });
      }),
    );
  }

  function show(field: View) {
    hideKeyboard();
    centre(field);
  }

  return (
    <ShowInForm value={show}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        {...props}
        ref={page}
        innerViewRef={content}
        onLayout={({ nativeEvent: { layout } }) => {
          height.current = layout.height;
          if (IS_IOS) centre(TextInput.State.currentlyFocusedInput());
        }}
      />
    </ShowInForm>
  );
}
