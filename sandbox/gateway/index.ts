import { Hono } from 'hono';
import { development } from '../../src/config/development';
import { refuse } from '../visit';
import type { SandboxEnv } from '../world';
import { brandList } from './brands';
import { carts } from './carts';
import { catalogue } from './catalogue';
import { checkout } from './checkout';
import { charges } from './charges';
import { content } from './content';
import { customerService } from './customerService';
import { customers } from './customers';
import { delivery } from './delivery';
import { favourites } from './favourites';
import { fitProfiles } from './fitProfiles';
import { listings } from './listings';
import { loyalty } from './loyalty';
import { offers } from './offers';
import { orders } from './orders';
import { payments } from './payments';
import { products } from './products';
import { storeRoutes } from './stores';

const { gatewayKeys } = development;
const keys: Record<string, string> = { ...gatewayKeys, test: gatewayKeys.dev };

/** The commerce back end, the same for each environment's URL. */
export const gateway = new Hono<SandboxEnv>()
  .use(async (c, next) => {
    const key = keys[c.req.path.split('/')[2]];
    if (!key || c.req.header('dexkey') !== key) refuse(403, 'The gateway does not know this key.');
    await next();
  })
  .route('/', checkout)
  .route('/', carts)
  .route('/', customers)
  .route('/', loyalty)
  .route('/', fitProfiles)
  .route('/', products)
  .route('/', offers)
  .route('/', delivery)
  .route('/', storeRoutes)
  .route('/', favourites)
  .route('/', orders)
  .route('/', charges)
  .route('/', payments)
  .route('/', catalogue)
  .route('/', listings)
  .route('/', brandList)
  .route('/', content)
  .route('/', customerService)
  .all('*', () => refuse(404, 'Request does not match any route.'));

/**
 * Normalises a path of the gateway. It leaves out the version, the store view and the brand's name, which the app's paths
 * contain in varying order. Where an id is empty, a path has "//": this puts in "-", an id that doesn't exist.
 */
export const placeInGateway = (path: string) =>
  path
    .replace(
      /^(\/gateway\/\w+)\/+(?:(?:rest|\w+(?=\/[a-z]{3}_(?:en|ar)\/)|(?:[a-z]{3}_)?(?:en|ar)|v\d)\/)*/i,
      '$1/',
    )
    .replaceAll('//', '/-/')
    .replace(/\/$/, '');
