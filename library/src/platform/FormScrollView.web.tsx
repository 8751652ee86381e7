import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export const FormScrollView = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} />
);
