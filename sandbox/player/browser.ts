interface Lock {
  name: string;
  isShared: boolean;
  isHeld?: boolean;
  page: EventTarget;
  begin: () => void;
}

/** What the pages of a browser share: its storage, which tells the others of each change, and its locks. */
export class Browser {
  private pages = new Set<EventTarget>();
  private locks: Lock[] = [];

  /** Of the locks with one name those are held which stand before all others, or have only shared ones before them. */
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

  /** Tells all pages, but for the one in which it happens. */
  tell(type: string, details = {}, source?: EventTarget) {
    for (const page of this.pages)
      if (page !== source) page.dispatchEvent(Object.assign(new Event(type), details));
  }

  /** The globals of a new page. Once it is closed, nothing that goes on in it reaches the others. */
  open() {
    const page = new EventTarget();
    const { pages } = this;
    pages.add(page);
    const change = (key: string, edit: () => void) => {
      if (!pages.has(page)) return;
      edit();
      setImmediate(() => this.tell('storage', { key }, page));
    };
    /** With options, which stand before the task, the app asks for a shared lock. */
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
