import type { Context } from 'hono';
import { products } from './catalogue';
import type { Cart } from './gateway/cartRules';
import { firstCustomers } from './gateway/customers';
import type { Favourites } from './gateway/favourites';
import type { SavedCard } from './gateway/payments';
import { firstOrders } from './gateway/orderHistory';
import type { Proof } from './identity';
import type { Mail } from './outbox';
import { createTill } from './paymentPages';

export interface RequestRecord {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
  status?: number;
}

export interface Fault {
  /** A regular expression, looked for in path and query. */
  path: string;
  method?: string;
  /** A regular expression too, looked for in what the request says: one campaign, one product. */
  sent?: string;
  status?: number;
  /** Milliseconds before the answer. */
  delay?: number;
  body?: unknown;
  /** How often it strikes; without it, always. */
  times?: number;
  /** It strikes when the work is done: only the answer is lost. */
  isLate?: boolean;
}

/** All that changes while the sandbox runs. */
export function createWorld() {
  const customers = firstCustomers();
  return {
    startedAt: new Date(),
    requests: [] as RequestRecord[],
    events: [] as { service: string; name: string; data: unknown }[],
    faults: [] as Fault[],
    customers,
    orders: firstOrders(customers[0]),
    nextAddress: 1,
    outbox: [] as Mail[],
    /** By e-mail address. */
    fitProfiles: {} as Record<string, unknown>,
    nextProof: 1,
    /** What proves to the shop that somebody has an account at another service. */
    proofs: {} as Record<string, Proof>,
    /** The customer that a token stands for; nobody once the session has ended. */
    tokens: {} as Record<string, number>,
    /** The cards that the shop keeps for its customers. */
    cards: {} as Record<number, SavedCard[]>,
    till: createTill(),
    carts: [] as Cart[],
    nextCart: 1000,
    favourites: {} as Record<number, Favourites>,
    nextLine: 1,
    /** What stands behind the links of the stores' agents. */
    sharedCarts: Object.fromEntries(
      ['agent1', 'agent2', 'agent3'].map((code, index) => [
        code,
        products
          .filter(({ stock }) => stock > 5)
          .slice(index * 7, index * 7 + 2)
          .map(({ sku }) => sku),
      ]),
    ) as Record<string, string[]>,
  };
}

export type World = ReturnType<typeof createWorld>;
export interface Room {
  Variables: { world: World };
}
export type Visit = Context<Room>;
