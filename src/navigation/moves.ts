import type { RouteName } from 'brisalde/domain/routes';
import { ROUTES, stackOf, stackRoute, TAB_NAMES, TABS, type StackName, type Tab } from './routes';

/** An open route, in React Navigation's format. */
export interface OpenRoute {
  name: string;
  key?: string;
  params?: object;
  state?: Stack;
}
export interface Stack {
  index?: number;
  routes: readonly OpenRoute[];
}

export interface Move {
  route: RouteName;
  params?: object;
  /** The stack of the calling screen; by default that of the visible screen. */
  from?: StackName;
  /** Adds the route even if it is already open. */
  opensNewPage?: boolean;
}

/**
 * Routes at the bottom of the root stack. They replace each other, so that the back button doesn't lead from
 * one to another.
 */
const BOTTOM_ROUTES = ['BottomNavigation', 'Onboarding', ...Object.keys(ROUTES.Startup)];

const entry = (name: string, params?: object): OpenRoute => ({
  name,
  params,
  key: `${name}-${Math.random()}`,
});

const upTo = (stack: Stack, index: number) =>
  index === stack.routes.length - 1 ? stack : { ...stack, index, routes: stack.routes.slice(0, index + 1) };

/** The parameters that tell what a page shows. */
const SUBJECTS = ['id', 'orderId', 'sku', 'url'];

/** Whether an open route is the wanted one. A product's page, for example, isn't that of another product. */
function isWanted(open: OpenRoute, { route, params }: Move) {
  const [shown, wanted] = [open.params, params].map((each) => (each ?? {}) as Record<string, unknown>);
  return open.name === route && SUBJECTS.every((name) => !wanted[name] || wanted[name] === shown[name]);
}

/**
 * Returns to the route if it is open, closing the routes above it and merging the parameters; else adds it.
 */
function enter(stack: Stack, move: Move): Stack {
  const { route, params, opensNewPage } = move;
  const at = opensNewPage ? -1 : stack.routes.findLastIndex((open) => isWanted(open, move));
  if (at < 0)
    return { ...stack, index: stack.routes.length, routes: [...stack.routes, entry(route, params)] };
  const back = upTo(stack, at);
  if (!params) return back;
  const top = back.routes[at];
  return { ...back, routes: [...back.routes.slice(0, at), { ...top, params: { ...top.params, ...params } }] };
}

/**
 * Closes all routes but the first and removes its parameters, which belonged to the previous visit. Its screen
 * stays mounted.
 */
function resetStack(stack: Stack): Stack {
  const bottom = upTo(stack, 0);
  const [first] = bottom.routes;
  return first.params ? { ...bottom, routes: [{ ...first, params: undefined }] } : bottom;
}

/**
 * Shows a tab and closes the screens above the tab navigator. All tabs return to their first screen, except a tab that
 * was already in front and stays there.
 */
function enterTab(root: Stack, tab: Tab, move: Move): Stack {
  const bar = root.routes.find(({ name }) => name === 'BottomNavigation') ?? entry('BottomNavigation');
  const tabs = bar.state ?? { routes: TAB_NAMES.map((name) => entry(stackRoute(name))) };
  const index = TAB_NAMES.indexOf(tab);
  const routes = tabs.routes.map((each, position) => {
    const before = each.state ?? { routes: [entry(TABS[TAB_NAMES[position]])] };
    const stack = position === index && position === tabs.index ? before : resetStack(before);
    return { ...each, state: position === index ? enter(stack, move) : stack };
  });
  // The back button leads from any tab to the first.
  const history = [...new Set([0, index])].map((at) => ({ type: 'route', key: routes[at].key }));
  return { ...root, index: 0, routes: [{ ...bar, state: { ...tabs, index, routes, history } as Stack }] };
}

const frontTab = ({ routes }: Stack) => {
  const top = routes[routes.length - 1];
  return top.name === 'BottomNavigation' ? TAB_NAMES[top.state?.index ?? 0] : undefined;
};

/** Returns the navigation state after a navigation. */
export function stateAfter(root: Stack, move: Move): Stack {
  const stack = stackOf(move.route, move.from ?? frontTab(root) ?? 'Root');
  if (stack in TABS) return enterTab(root, stack as Tab, move);
  const isOpen = root.routes.some(({ name }) => name === move.route);
  return enter(BOTTOM_ROUTES.includes(move.route) && !isOpen ? { ...root, routes: [] } : root, move);
}

const hasCallback = ({ params }: OpenRoute) =>
  Object.values(params ?? {}).some((value) => typeof value === 'function');

/**
 * The open routes that can be stored and opened again. A route with a callback, which passes a choice to the screen below it,
 * can't be stored: it is left out, and so are all routes above it.
 */
export function storablePartOf({ routes, index = routes.length - 1 }: Stack): Stack {
  const end = routes.findIndex(hasCallback);
  const kept = end < 0 ? routes : routes.slice(0, end);
  return {
    index: Math.min(index, kept.length - 1),
    routes: kept.map(({ state, ...route }) => (state ? { ...route, state: storablePartOf(state) } : route)),
  };
}
