import { KorLoader } from 'brisalde/components/notices/KorLoader';
import { startOtherWorkflows } from 'brisalde/workflows';
import { startTransition, useEffect, useState, type ComponentType } from 'react';

/** Milliseconds after which a page says that it is still to come. */
const PATIENCE = 500;

function Wait() {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLong, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);
  return <KorLoader loading={isLong} />;
}

type Load = () => Promise<{ default: ComponentType }>;
type Code = { Screen: ComponentType } | { failure: unknown };

interface Options {
  /** Most shoppers open it soon after the start. */
  isNext?: boolean;
  /** The screen that must not be waited for once this one has done its work. Its code comes after this one's. */
  follower?: Load;
}

/** The screens that most shoppers open next. */
const next: (() => Promise<unknown>)[] = [];

/** Lets their code come, so that they open at once. One that fails is asked for again when it is opened. */
export function loadNextScreens() {
  for (const load of next.splice(0)) void load();
}

/**
 * A screen whose code comes when it is first opened, together with the workflows that it relies on. In a browser
 * it may fail to come: the screen is broken then, and asks for it again when it gets its second try.
 */
export function later(load: Load, { isNext = false, follower }: Options = {}) {
  let loaded: Code | undefined;

  async function ask(): Promise<Code> {
    try {
      const [screen] = await Promise.all([load(), startOtherWorkflows()]);
      void follower?.().catch(() => undefined);
      return (loaded = { Screen: screen.default });
    } catch (failure) {
      return { failure };
    }
  }

  if (isNext) next.push(ask);

  return function Later() {
    const [code, setCode] = useState(loaded);
    useEffect(() => {
      if (!code) void ask().then((answer) => startTransition(() => setCode(answer)));
    }, [code]);
    if (!code) return <Wait />;
    if ('failure' in code) throw code.failure;
    return <code.Screen />;
  };
}
