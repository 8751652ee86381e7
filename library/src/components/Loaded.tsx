import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { t } from '../i18n';
import { RefreshControl } from '../platform/RefreshControl';
import { showToast } from '../platform/toast';
import { lightTheme as theme } from '../theme/palettes';
import { ofHeight } from '../theme/sizes';
import { KorLoader } from './notices/KorLoader';
import { TryAgain } from './notices/TryAgain';

/** The state of data that a screen has requested. */
export interface Load<Content> {
  /** Undefined until the first response. It is kept while the data is loaded again, even if that request fails. */
  content?: Content;
  isLoading: boolean;
  hasFailed: boolean;
  /** Requests the data again. */
  load: () => void;
}

interface Props<Content> extends Load<Content> {
  /** Shown in place of the spinner. */
  skeleton?: ReactNode;
  /** Shown in place of the default message and its "try again" button. */
  failed?: ReactNode;
  /** Shown when the data is empty. */
  empty?: ReactNode;
  /** Omitted for a list, which renders its own items and uses this component as its `ListEmptyComponent`. */
  children?: (content: Content) => ReactNode;
}

const isFilled = <Content,>(content?: Content): content is Content =>
  content !== undefined && !(Array.isArray(content) && content.length === 0);

const loader = (
  <View style={{ height: ofHeight(30) }}>
    <KorLoader loading />
  </View>
);

/** Renders one of the four states of requested data: loading, failed, empty or filled. */
export function Loaded<Content>(props: Props<Content>) {
  const { content, isLoading, hasFailed, load, skeleton = loader, failed, empty, children } = props;
  if (isFilled(content)) return children?.(content);
  if (isLoading || (content === undefined && !hasFailed)) return skeleton;
  return hasFailed ? (failed ?? <TryAgain onPress={load} />) : empty;
}

/** The `refreshControl` of a page. When a refresh fails, the content stays and a message is shown. */
export function useRefreshControl({ content, isLoading, hasFailed, load }: Load<unknown>) {
  const [pull, setPull] = useState<'runs' | 'failed'>();
  if (pull === 'runs' && !isLoading) setPull(hasFailed && isFilled(content) ? 'failed' : undefined);
  useEffect(() => {
    if (pull === 'failed') showToast(t('something_went_wrong'));
  }, [pull]);
  return (
    <RefreshControl
      refreshing={pull === 'runs'}
      onRefresh={() => {
        load();
        setPull('runs');
      }}
      colors={[theme.primary]}
      tintColor={theme.primary}
    />
  );
}
