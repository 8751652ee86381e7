import type { RouteName } from 'brisalde/domain/routes';
import { ROUTES, stackOf, stackRoute, TAB_NAMES, TABS, type StackName, type Tab } from './routes';

/** What is open, in the form in which React Navigation keeps it. */
export interface Open {
  name: string;
  key?: string;
  params?: object;
  state?: Stack;
}
export interface Stack {
  index?: number;
  routes: readonly Open[];
}

export interface Move {
  route: RouteName;
  params?: object;
  /** The stack of the calling screen; without one the screen in front counts as the caller. */
  from?: StackName;
  /** Opens the route once more, even if it is open already. */
  again?: boolean;
}

/** They stand at the bottom of the root, one at a time: no way back leads from one to another. */
const GROUND = ['BottomNavigation', 'Onboarding', ...Object.keys(ROUTES.Startup)];

const entry = (name: string, params?: object): Open => ({ name, params, key: `${name}-${Math.random()}` });

const upTo = (stack: Stack, index: number) =>
  index === stack.routes.length - 1 ? stack : { ...stack, index, routes: stack.routes.slice(0, index + 1) };

/** Returns to the route if it is open, closing those above and merging the parameters; else opens it. */
function enter(stack: Stack, { route, params, again }: Move): Stack {
  const at = again ? -1 : stack.routes.findLastIndex(({ name }) => name === route);
  if (at < 0)
    return { ...stack, index: stack.routes.length, routes: [...stack.routes, entry(route, params)] };
  const back = upTo(stack, at);
  if (!params) return back;
  const top = back.routes[at];
  return { ...back, routes: [...back.routes.slice(0, at), { ...top, params: { ...top.params, ...params } }] };
}

/** The first screen alone, as it was drawn but without its parameters: they were for the visit that ended. */
function anew(stack: Stack): Stack {
  const bottom = upTo(stack, 0);
  const [first] = bottom.routes;
  return first.params ? { ...bottom, routes: [{ ...first, params: undefined }] } : bottom;
}

/** Brings a tab to the front, above which nothing stays open. All others start anew, however they were left. */
function enterTab(root: Stack, tab: Tab, move: Move): Stack {
  const bar = root.routes.find(({ name }) => name === 'BottomNavigation') ?? entry('BottomNavigation');
  const tabs = bar.state ?? { routes: TAB_NAMES.map((name) => entry(stackRoute(name))) };
  const index = TAB_NAMES.indexOf(tab);
  const routes = tabs.routes.map((each, position) => {
    const before = each.state ?? { routes: [entry(TABS[TAB_NAMES[position]])] };
    const stack = position === index && position === tabs.index ? before : anew(before);
    return { ...each, state: position === index ? enter(stack, move) : stack };
  });
  // The way back from any tab leads to the first.
  const history = [...new Set([0, index])].map((at) => ({ type: 'route', key: routes[at].key }));
  return { ...root, index: 0, routes: [{ ...bar, state: { ...tabs, index, routes, history } as Stack }] };
}

const frontTab = ({ routes }: Stack) => {
  const top = routes[routes.length - 1];
  return top.name === 'BottomNavigation' ? TAB_NAMES[top.state?.index ?? 0] : undefined;
};

/** The navigation state after a move. */
export function moved(root: Stack, move: Move): Stack {
  const stack = stackOf(move.route, move.from ?? frontTab(root) ?? 'Root');
  if (stack in TABS) return enterTab(root, stack as Tab, move);
  const isOpen = root.routes.some(({ name }) => name === move.route);
  return enter(GROUND.includes(move.route) && !isOpen ? { ...root, routes: [] } : root, move);
}
