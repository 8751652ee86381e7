import { RefreshControl as Native, type RefreshControlProps } from 'react-native';

/** For a scroll view's `refreshControl`. */
export const RefreshControl = (props: RefreshControlProps) => <Native {...props} />;
