import { events } from 'brisalde/events';
import { onAppState } from 'brisalde/platform/appState';
import { startErrorNavigation } from 'brisalde/services/errorNavigation';
import { endExpiredSession, endSession } from 'brisalde/services/login/session';
import { requestShopStatus } from 'brisalde/services/app/shopStatus';
import { startLoads } from 'brisalde/services/app/startLoads';
import { followLinks } from './links';

/** Starts what runs as long as the tabs are open. Returns a function that stops it. */
export function startBackgroundTasks() {
  for (const load of Object.values(startLoads)) void load();
  const stops = [
    followLinks(),
    startErrorNavigation(async () => (await requestShopStatus()) === 'closed'),
    events.on('doLogoutV2', endSession),
    onAppState(() => void endExpiredSession()),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
