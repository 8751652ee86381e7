import type { ComponentProps } from 'react';
import { ActivityIndicator } from 'react-native';
import { t } from '../i18n';

/** An activity indicator with a name for screen readers. */
export const Spinner = (props: ComponentProps<typeof ActivityIndicator>) => (
  <ActivityIndicator aria-label={t('loading')} {...props} />
);
