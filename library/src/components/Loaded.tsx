import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { t } from '../i18n';
import { RefreshControl } from '../platform/RefreshControl';
import { showToast } from '../platform/toast';
import { lightTheme as theme } from '../theme/palettes';
import { ofHeight } from '../theme/sizes';
import { KorLoader } from './notices/KorLoader';
import { TryAgain } from './notices/TryAgain';

/** What a screen knows of something that it asked for. */
export interface Load<Content> {
  /** Missing until it first comes. It stays while a newer one is on its way, and when that fails. */
  content?: Content;
  isLoading: boolean;
  hasFailed: boolean;
  /** Asks anew. */
  load: () => void;
}

interface Props<Content> extends Load<Content> {
  /** Has the shape of what is on its way. */
  skeleton?: ReactNode;
  /** In place of the usual words and the way to try again. */
  failed?: ReactNode;
  /** For when there is nothing to show. */
  empty?: ReactNode;
  /** A list has none: it draws its items itself, and this as its `ListEmptyComponent`. */
  children?: (content: Content) => ReactNode;
}

const isFilled = <Content,>(content?: Content): content is Content =>
  content !== undefined && !(Array.isArray(content) && content.length === 0);

const loader = (
  <View style={{ height: ofHeight(30) }}>
    <KorLoader loading />
  </View>
);

/** The four faces of all that is loaded: on its way, failed with a way to try again, empty, and filled. */
export function Loaded<Content>(props: Props<Content>) {
  const { content, isLoading, hasFailed, load, skeleton = loader, failed, empty, children } = props;
  if (isFilled(content)) return children?.(content);
  if (isLoading || (content === undefined && !hasFailed)) return skeleton;
  return hasFailed ? (failed ?? <TryAgain onPress={load} />) : empty;
}

/** The `refreshControl` of a page. What is shown stays when a pull brings nothing newer, and the shopper hears of it. */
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
