/**
 * The routes of the brand app, each with the parameters that its screen reads, or `never`. The brand's route table
 * extends this interface, so that a misspelt route or parameter doesn't compile.
 */
export interface Routes {}
export type RouteName = keyof Routes;

/** Every parameter is optional: callers pass what they know, and a route that is open keeps the others. */
export type RouteParams<Name extends RouteName> = Partial<Routes[Name]>;

/** A route as data, such as the target of a link. */
export type Destination = {
  [Name in RouteName]: { route: Name; params?: RouteParams<Name> };
}[RouteName];
