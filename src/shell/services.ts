import { IS_ANDROID } from 'brisalde/platform/device';
import { attribution } from 'brisalde/platform/sdk/attribution';
import { monitoring } from 'brisalde/platform/sdk/monitoring';
import { personalisation } from 'brisalde/platform/sdk/personalisation';
import { setupExponea } from 'brisalde/services/analytics/customerData';
import { getIsDataDogEnabled } from 'brisalde/state/app';
import { json_config } from '../config';
import { container } from '../navigation/navigation';

function startAttribution() {
  attribution.create({
    appToken: json_config.adjust_key,
    environment: json_config.adjust_env,
    logLevel: 'verbose',
    sendInBackground: true,
    launchDeferredDeeplink: true,
    delayStart: 6,
    eventBuffering: true,
    preinstallTracking: true,
  });
}

/** Starts personalisation and attribution. Nothing waits for them. */
export function startServices() {
  const { dy_android, dy_ios } = json_config.dy;
  personalisation.setSecretKey(IS_ANDROID ? dy_android : dy_ios);
  startAttribution();
}

/** Starts the services that depend on the market's configuration. */
export function startMarketServices() {
  const { exponea, data_dog } = json_config;
  void setupExponea(exponea.appgroup);
  if (!getIsDataDogEnabled()) return;
  monitoring.start({
    clientToken: data_dog.token,
    environment: data_dog.env,
    applicationId: data_dog.applicationId,
    trackInteractions: true,
    trackResources: true,
    trackErrors: true,
    site: 'EU',
    nativeCrashReportEnabled: true,
    sampleRate: 100,
  });
  monitoring.trackViews(container);
}
