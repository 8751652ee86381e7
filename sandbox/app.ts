import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { control, faults, recorder } from './control';
import { pictures } from './pictures/room';
import { services } from './services';
import { builtApp } from './static';
import { createWorld, type Room } from './world';

/** The outside world of the app, and the built app itself, with a state of its own. */
export function createSandbox() {
  const world = createWorld();
  const app = new Hono<Room>();

  app.use(async (c, next) => {
    c.set('world', world);
    await next();
  });
  // Phones and development servers call from other origins, with whatever headers the app has.
  app.use(cors({ origin: '*', maxAge: 7200 }));
  app.route('/_sandbox', control);

  app.use('/services/*', recorder, faults);
  app.route('/services', services);
  app.use('/pictures/*', faults);
  app.route('/pictures', pictures);

  app.route('/', builtApp);
  return app;
}
