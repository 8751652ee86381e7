interface Lock {
  name: string;
  isShared: boolean;
  isHeld?: boolean;
  page: EventTarget;
  begin: () => void;
}

/**
 * What the pages of one browser share: its locks, and its storage, which sends an event to the other pages after each
 * change.
 */
export class Browser {
  private pages = new Set<EventTarget>();
  private locks: Lock[] = [];

  /**
   * Grants the locks whose turn it is. A lock waits for all earlier ones of the same name, unless it and they are shared.
   */
  private grant() {
    for (const [place, lock] of this.locks.entries()) {
      const before = this.locks.slice(0, place).filter(({ name }) => name === lock.name);
      if (lock.isHeld || before.some(({ isShared }) => !isShared || !lock.isShared)) continue;
      lock.isHeld = true;
      lock.begin();
    }
  }

  private release(isMeant: (lock: Lock) => boolean) {
    this.locks = this.locks.filter((lock) => !isMeant(lock));
    this.grant();
  }

  /** Sends an event to all pages, except the one that has caused it. */
  sendEvent(type: string, details = {}, source?: EventTarget) {
    for (const page of this.pages)
      if (page !== source) page.dispatchEvent(Object.assign(new Event(type), details));
  }

  /** The globals of a new page. Once the page is closed, code that still runs in it no longer affects the others. */
  open() {
    const page = new EventTarget();
    const { pages } = this;
    pages.add(page);
    const change = (key: string, edit: () => void) => {
      if (!pages.has(page)) return;
      edit();
      setImmediate(() => this.sendEvent('storage', { key }, page));
    };
    /** The app passes options, before the task, only to request a shared lock. */
    const request = (name: string, options: object, task = options as () => unknown) =>
      new Promise((resolve, reject) => {
        if (!pages.has(page)) return;
        const begin = () =>
          void Promise.resolve()
            .then(task)
            .then(resolve, reject)
            .then(() => this.release((other) => other === lock));
        const lock: Lock = { name, isShared: task !== options, page, begin };
        this.locks.push(lock);
        this.grant();
      });
    return {
      addEventListener: page.addEventListener.bind(page),
      removeEventListener: page.removeEventListener.bind(page),
      localStorage: {
        getItem: (key: string) => localStorage.getItem(key),
        setItem: (key: string, value: string) => change(key, () => localStorage.setItem(key, value)),
        removeItem: (key: string) => change(key, () => localStorage.removeItem(key)),
      },
      locks: { request, query: async () => ({ held: this.locks.filter(({ isHeld }) => isHeld) }) },
      close: () => {
        pages.delete(page);
        this.release((lock) => lock.page === page);
      },
    };
  }
}
