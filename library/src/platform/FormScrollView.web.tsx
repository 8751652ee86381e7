import { createContext, type Ref } from 'react';
import { ScrollView, type ScrollViewProps, type View } from 'react-native';
import { focusFirstIn } from './accessibility.web';

export const ShowInForm = createContext((field: View) => {
  (field as unknown as Element).scrollIntoView({ block: 'center' });
  focusFirstIn(field);
});

export const FormScrollView = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} />
);
