import { type Ref, use, useImperativeHandle, useRef } from 'react';
import type { View } from 'react-native';
import { ShowInForm } from '../../platform/FormScrollView';

/** A field that a form can focus or scroll to. Only text fields have `isFocused`. */
export interface Reachable {
  focus: () => void;
  isFocused?: () => boolean;
}

/** Lets a form move to a field in which nothing is typed. Returns the `ref` of the view around the field. */
export function useReachable(ref: Ref<Reachable> | undefined) {
  const view = useRef<View>(null);
  const show = use(ShowInForm);
  useImperativeHandle(ref, () => ({ focus: () => void (view.current && show(view.current)) }));
  return view;
}
