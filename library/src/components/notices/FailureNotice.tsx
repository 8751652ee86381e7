import { t } from '../../i18n';
import { useReconnect } from '../useReconnect';
import { Notice } from './Notice';

/** Shown beside older content that could not be loaded again. `load` is also called when the phone is online again. */
export function FailureNotice({ load }: { load: () => void }) {
  useReconnect(load);
  return <Notice message={t('something_went_wrong')} clickText={t('try_again')} onPressRightText={load} />;
}
