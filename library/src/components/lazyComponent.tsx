import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t, type TextKey } from '../i18n';
import { useFocusEffect } from '../navigation';
import { whenIdle } from '../platform/whenIdle';
import { restartIfReplaced } from '../services/newVersion';
import { Wrapper } from '../theme/text';
import { startOtherWorkflows } from '../workflows';
import { KorPrimaryHeader } from './headers/KorPrimaryHeader';
import { KorLoader } from './notices/KorLoader';
import { useIsShownFor } from './useIsShownFor';

const Wait = () => <KorLoader loading={useIsShownFor(500)} />;

type Load<Screen> = () => Promise<{ default: Screen }>;
type Code<Props> = { Screen: ComponentType<Props> } | { failure: unknown };

interface Options {
  /** Set for a screen that most shoppers open soon after the start: `loadNextScreens` loads its code early. */
  isNext?: boolean;
  /** Shown until the code has loaded; by default a loader. */
  placeholder?: ReactNode;
  /** The code isn't requested before this has resolved. */
  after?: () => Promise<void>;
  /** The screens that usually follow. Their code is loaded while this one is in front. */
  preload?: Load<unknown>[];
  /**
   * The screens that follow an action that can't be repeated, such as placing an order. This screen isn't shown before their
   * code has loaded.
   */
  needs?: Load<unknown>[];
}

/** The screens whose code has loaded, by the function that loads it. */
const ready = new WeakMap<Load<unknown>, unknown>();

async function loadScreen<Screen>(load: Load<Screen>) {
  const [module] = await Promise.all([load(), startOtherWorkflows()]);
  ready.set(load, module.default);
  return module.default;
}

/** Loads the code of a screen before the shopper opens it. If that fails, the code is loaded when the screen is opened. */
const loadEarly = (load: Load<unknown>) => loadScreen(load).catch(() => {});

function Preload({ loads }: { loads: Load<unknown>[] }) {
  useFocusEffect(() => void whenIdle(() => loads.forEach((load) => void loadEarly(load))));
  return null;
}

const next: Load<unknown>[] = [];

/** Loads the screens that most shoppers open next. */
export function loadNextScreens() {
  for (const load of next.splice(0)) void loadEarly(load);
}

/**
 * A screen, or another large part of the app, whose code is loaded when it is first rendered, together with the workflows.
 * If that fails, the component throws the error. It loads the code again when its `Boundary` renders it again.
 */
export function lazyComponent<Props extends object>(
  load: Load<ComponentType<Props>>,
  { isNext = false, placeholder = <Wait />, after, preload, needs = [] }: Options = {},
): ComponentType<Props> {
  async function request(): Promise<Code<Props>> {
    try {
      await after?.();
      const [Screen] = await Promise.all([loadScreen(load), ...needs.map(loadScreen)]);
      return { Screen };
    } catch (failure) {
      if (await restartIfReplaced()) await new Promise(() => {}); // The placeholder stays until the restart.
      return { failure };
    }
  }

  if (isNext) next.push(load);

  return function LazyComponent(props: Props) {
    const [code, setCode] = useState<Code<Props> | undefined>(() =>
      [load, ...needs].every((each) => ready.has(each))
        ? { Screen: ready.get(load) as ComponentType<Props> }
        : undefined,
    );
    useEffect(() => {
      // Not in a transition: the loader would stay until the rest of the page has rendered.
      if (!code) void request().then(setCode);
    }, [code]);
    if (!code) return placeholder;
    if ('failure' in code) throw code.failure;
    return (
      <>
        <code.Screen {...props} />
        {preload && <Preload loads={preload} />}
      </>
    );
  };
}

interface PageOptions extends Omit<Options, 'placeholder'> {
  /** Shows the title; by default a bar with a back arrow. */
  Header?: ComponentType<{ label: string }> | ComponentType;
}

const BackHeader = (props: { label: string }) => <KorPrimaryHeader back {...props} />;

/**
 * A page whose code is loaded when it is first rendered. Its header is shown at once, and contains the title unless the
 * title depends on the page's content.
 */
export function lazyPage<Props extends object>(
  load: Load<ComponentType<Props>>,
  title?: TextKey,
  { Header = BackHeader, ...options }: PageOptions = {},
) {
  function PagePlaceholder() {
    return (
      <Wrapper>
        <Header label={title ? t(title) : ''} />
        <View style={styles.rest}>
          <Wait />
        </View>
      </Wrapper>
    );
  }
  return lazyComponent(load, { ...options, placeholder: <PagePlaceholder /> });
}

const styles = StyleSheet.create({ rest: { flex: 1 } });
