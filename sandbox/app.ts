import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { cors } from 'hono/cors';
import { HTTPException } from 'hono/http-exception';
import { appointments } from './appointments';
import { benefitPay } from './benefitPay';
import { contract } from './contract';
import { control, faults, recorder } from './control';
import { gateway, placeInGateway } from './gateway';
import { finishOrders } from './gateway/charges';
import { identityRoutes } from './identity';
import { maps } from './maps/routes';
import { mailedLinks } from './mailedLinks';
import { payLater } from './payLater';
import { paymentPages } from './paymentPages';
import { pictures } from './pictures/routes';
import { reviewRoutes } from './reviews';
import { hostedSearch } from './search/routes';
import { secrets } from './secrets';
import { services } from './services';
import { builtApp } from './static';
import { translator } from './translator';
import { webPages } from './webPages';
import { createWorld, type SandboxEnv } from './world';

/** Serves the simulated outside services, and the built app from the given folder. Each call starts with fresh state. */
export function createSandbox(folder = 'dist') {
  const world = createWorld();
  const app = new Hono<SandboxEnv>({
    getPath: (request) => {
      const { pathname } = new URL(request.url);
      return pathname.startsWith('/gateway/') ? placeInGateway(pathname) : pathname;
    },
  });

  app.use(async (c, next) => {
    c.set('world', world);
    await next();
  });
  // Phones and development servers call from other origins, with any of the app's headers.
  app.use(cors({ origin: '*', maxAge: 7200 }));
  app.use(compress());
  app.use(finishOrders);
  app.route('/_sandbox', control);

  app.use('/gateway/*', recorder, contract, faults);
  app.route('/gateway/:environment', gateway);
  app.use('/services/*', recorder, secrets, faults);
  app.route('/services', services);
  app.use('/pay-later/*', recorder, secrets, faults);
  app.route('/pay-later', payLater);
  app.route('/benefitpay', benefitPay);
  app.use('/hosted-search/*', recorder, secrets, faults);
  app.route('/hosted-search', hostedSearch);
  app.use('/reviews/*', recorder, secrets, contract, faults);
  app.route('/reviews', reviewRoutes);
  app.use('/bookings/*', recorder, contract, faults);
  app.route('/bookings/appointment/public', appointments);
  app.use('/language/*', recorder, secrets, faults);
  app.route('/language/translate/v2', translator);
  app.use('/identity/*', recorder, secrets, faults);
  app.route('/identity', identityRoutes);
  app.use('/maps/*', recorder, secrets, faults);
  app.route('/maps', maps);
  app.use('/pictures/*', faults);
  app.route('/pictures', pictures);
  app.get('/films/*', serveStatic({ root: 'sandbox' }));

  app.route('/', mailedLinks);
  app.route('/', webPages);
  app.use('/pay/*', recorder, secrets, faults);
  app.route('/', paymentPages);
  app.route('/', builtApp(folder));
  app.onError((error, c) => {
    if (error instanceof HTTPException) return error.getResponse();
    console.error(error);
    return c.json({ message: 'Internal Error. Details are available in the server log.' }, 500);
  });
  return app;
}
