/** The app-wide events and their payloads. A feature adds its own. */
export interface AppEvents {
  /** The back end has rejected the session. */
  unauthorized: Record<string, never>;
  /** The customer has closed the alert which says that their session has ended. */
  doLogoutV2: boolean;
  MaintanenceError: Record<string, never>;
  /**
   * Emitted before a sign-out or a change of the market. Removals that could still be undone are sent now, and the points on
   * the cart are released.
   */
  sessionEnding: Record<string, never>;
  /** A payment has ended on a page that the shopper had left. */
  paymentEnded: Record<string, never>;
  PagenotFound: { statusCode: number; requestUrl?: string };
  /** The Discover or Shop tab was pressed. */
  clearSLPPLP: boolean;
  /** The tab was pressed while its first page was in front. */
  DiscoverScrollToTop: Record<string, never>;
  ShopScrollToTop: Record<string, never>;
  BasketScrollToTop: Record<string, never>;
}

type Listener<Payload> = (payload: Payload) => void;

const listeners: { [Name in keyof AppEvents]?: Set<Listener<AppEvents[Name]>> } = {};

export const events = {
  emit<Name extends keyof AppEvents>(name: Name, payload: AppEvents[Name]) {
    // A listener may remove itself or others while it runs.
    for (const listener of [...(listeners[name] ?? [])]) listener(payload);
  },

  /** Returns a function that removes the listener. */
  on<Name extends keyof AppEvents>(name: Name, listener: Listener<AppEvents[Name]>) {
    const all: Set<Listener<AppEvents[Name]>> = (listeners[name] ??= new Set() as never);
    all.add(listener);
    return () => void all.delete(listener);
  },
};
