import { CHECK_EMAIL_AVAILABLE } from '../../api/account';
import { isMaintenanceStatus, statusOf } from '../../api/call';
import { request } from '../../api/request';
import { untouched } from '../../domain/read';

/** For a request that only finds out whether the shop is open: the content of the answer doesn't matter. */
const question = { customerEmail: 'nobody@example.com' };

async function ask() {
  try {
    await request(CHECK_EMAIL_AVAILABLE(), untouched, { question, quiet: true });
    return 'open';
  } catch (failure) {
    return isMaintenanceStatus(statusOf(failure)) ? 'closed' : 'unknown';
  }
}

let asking: ReturnType<typeof ask> | undefined;

/** Asks the shop itself whether it is closed: a single service may be out of order. */
export const requestShopStatus = () => (asking ??= ask().finally(() => (asking = undefined)));
