import { onFailure } from '../failures';
import { sendEvent } from './wire';

const send = (name: string, data: object) => sendEvent('monitoring', name, data);

/** The part of the navigation container that the view tracking uses. */
interface Container {
  isReady(): boolean;
  getCurrentRoute(): { key: string; name: string } | undefined;
  addListener(event: 'ready' | 'state', listener: () => void): () => void;
}

export const monitoring = {
  start(configuration: { trackErrors: boolean; [setting: string]: unknown }) {
    send('start', configuration);
    if (configuration.trackErrors) {
      onFailure((failure) => send('error', { message: String(failure), stack: (failure as Error)?.stack }));
    }
  },
  startView: (key: string, name: string, attributes: object, time: number) =>
    send('startView', { key, name, attributes, time }),
  stopView: (key: string, attributes: object, time: number) => send('stopView', { key, attributes, time }),

  /** Reports each screen when it is shown. The keys of routes differ from those of views that screens report. */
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
