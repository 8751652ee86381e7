import { onFailure } from '../failures';
import { takeFatalError } from '../uncaught';
import { sendEvent } from './wire';
import { withoutValues } from './withoutValues';

const send = (name: string, data: object) => sendEvent('monitoring', name, data);

/** The part of the navigation container that the view tracking uses. */
interface Container {
  isReady(): boolean;
  getCurrentRoute(): { key: string; name: string } | undefined;
  addListener(event: 'ready' | 'state', listener: () => void): () => void;
}

let settings = { trackInteractions: false, trackResources: false };

export const monitoring = {
  start(configuration: typeof settings & { trackErrors: boolean; [setting: string]: unknown }) {
    settings = configuration;
    send('start', configuration);
    if (configuration.trackErrors) {
      const fatal = takeFatalError();
      if (fatal) send('error', fatal);
      onFailure((failure) => send('error', { message: String(failure), stack: (failure as Error)?.stack }));
    }
  },
  /** Reports a request. The duration is in milliseconds; the status is missing when no server answered. */
  resource(url: string, method: string, duration: number, status?: number) {
    if (settings.trackResources) send('resource', { url: withoutValues(url), method, duration, status });
  },

  /** Wraps the press handler of an element, so that each press is reported. Elements without an identifier are left out. */
  reportPresses<Given extends unknown[]>(target?: string, onPress?: ((...given: Given) => void) | null) {
    if (!target || !onPress) return onPress;
    return (...given: Given) => {
      if (settings.trackInteractions) send('press', { target });
      onPress(...given);
    };
  },

  startView: (key: string, name: string, attributes: object, time: number) =>
    send('startView', { key, name, attributes, time }),
  stopView: (key: string, attributes: object, time: number) => send('stopView', { key, attributes, time }),

  /** Reports each route as a view when it is shown. Screens also report views themselves, under other keys. */
  trackViews(container: Container) {
    let shown: string | undefined;
    const follow = () => {
      const route = container.getCurrentRoute();
      if (!route || route.key === shown) return;
      if (shown) monitoring.stopView(shown, {}, Date.now());
      monitoring.startView(route.key, route.name, {}, Date.now());
      shown = route.key;
    };
    if (container.isReady()) follow();
    else container.addListener('ready', follow);
    container.addListener('state', follow);
  },
};
