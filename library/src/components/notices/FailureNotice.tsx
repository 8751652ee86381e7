import { t } from '../../i18n';
import { useReconnect } from '../useReconnect';
import { Notice } from './Notice';

interface Props {
  load: () => void;
  /**
   * A choice of the shopper has failed, such as a filter. Only the shopper repeats it: they may have gone on without it, and
   * would lose their place in the list.
   */
  isChoice?: boolean;
}

/** Shown beside older content that could not be loaded again. `load` is also called when the phone is online again. */
export function FailureNotice({ load, isChoice }: Props) {
  useReconnect(isChoice ? undefined : load);
  return <Notice message={t('something_went_wrong')} clickText={t('try_again')} onPressRightText={load} />;
}
