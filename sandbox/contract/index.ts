import { createMiddleware } from 'hono/factory';
import { placeInGateway } from '../gateway';
import { refuse } from '../visit';
import type { SandboxEnv } from '../world';
import { appointments } from './appointments';
import { customers } from './customers';
import { favourites } from './favourites';
import { loyalty } from './loyalty';
import { purchases } from './purchases';
import { PARTS, type Requests } from './requests';
import { reviews } from './reviews';
import { differences } from './shapes';

/** The requests that the shop expects. It may refuse any that differ, even if the sandbox could answer them. */
const requests: Requests = {
  ...purchases,
  ...customers,
  ...favourites,
  ...loyalty,
  ...appointments,
  ...reviews,
};

/**
 * Normalises a path. Paths to the same endpoint can differ in the store view, the version, and doubled or missing slashes.
 */
const placeOf = (path: string) => placeInGateway(`/gateway/any/${path}`);

const expression = (path: string, partOf: (name: string) => string | undefined) =>
  RegExp(`^${path.replace(/{(\w+)}/g, (_, name: string) => partOf(name) ?? '')}$`);

const rows = Object.entries(requests).map(([line, shape]) => {
  const [method, path] = line.split(' ');
  const example = path.replace('{store}', 'are_en').replace('{language}', 'en');
  const place = expression(placeOf(example), () => '[^/]+');
  return { method, path, place, exact: expression(path, (name) => PARTS[name]), shape };
});

/**
 * The header that turns the check of a request off. Tests send it when they only set something up, with less data than
 * the app sends.
 */
export const UNCHECKED = { 'x-unchecked': '1' };

/**
 * Refuses requests that differ from what the shop expects. Also records the differences, because the app may hide the
 * refusal or try again.
 */
export const contract = createMiddleware<SandboxEnv>(async (c, next) => {
  const { method, path, headers, query, body } = c.var.record;
  const sent = path.replace(/^\/gateway\/\w+\//, '');
  const row = rows.find((one) => one.method === method && one.place.test(placeOf(sent)));
  if (row && !headers['x-unchecked']) {
    const found = [
      ...(row.exact.test(sent) ? [] : [`the path is not ${row.path}`]),
      ...differences(
        { authorization: headers['ba-authorization'] ?? headers.authorization, query, body },
        row.shape,
      ),
    ];
    c.var.world.differences.push(...found.map((difference) => `${method} ${sent}: ${difference}`));
    if (found.length) refuse(400, found.join(', '));
  }
  await next();
});
