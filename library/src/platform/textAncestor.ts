/** Whether there is a text around this one. */
export { unstable_TextAncestorContext as TextAncestorContext } from 'react-native';
