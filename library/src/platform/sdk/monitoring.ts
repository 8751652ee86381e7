import { onFailure } from '../failures';
import { tell } from './wire';

const say = (name: string, data: object) => tell('monitoring', name, data);

/** The part of the navigation container that the view tracking uses. */
interface Container {
  isReady(): boolean;
  isReady(): boolean;
  getCurrentRoute(): { name: string } | undefined;
  addListener(event: 'ready' | 'state', listener: () => void): () => void;
}

export const monitoring = {
  start(configuration: { trackErrors: boolean; [setting: string]: unknown }) {
    say('start', configuration);
    if (configuration.trackErrors) {
      onFailure((failure) => say('error', { message: String(failure), stack: (failure as Error)?.stack }));
    }
  },
  startView: (key: string, name: string, attributes: object, time: number) =>
    say('startView', { key, name, attributes, time }),
  stopView: (key: string, attributes: object, time: number) => say('stopView', { key, attributes, time }),

  /** Reports each screen when it is shown. */
  trackViews(container: Container) {
    let shown: string | undefined;
    const follow = () => {
      const name = container.getCurrentRoute()?.name;
      if (!name || name === shown) return;
      if (shown) monitoring.stopView(shown, {}, Date.now());
      monitoring.startView(name, name, {}, Date.now());
      shown = name;
    };
    if (container.isReady()) follow();
    else container.addListener('ready', follow);
    container.addListener('state', follow);
  },
};
