/*
 * Puts the routers of the local backend into one Hono app and hands one `World` to those that need
 * it. A request passes CORS, then the test control if that is on, then the middleware for its
 * path, then the routers until one answers. The built pages, the greeting and the site routes come
 * last, and what nothing answers gets a 404 in JSON. Hono runs handlers in the order of their
 * registration, so the order of the calls in `createApp` matters.
 */
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { Control } from './control';
import { signedInOrGuest } from './customers/signedIn';
import { HttpError } from './HttpError';
import { addressRoutes } from './routes/addresses';
import { billingRoutes } from './routes/billing';
import { cartRoutes, offerControl } from './routes/cart';
import { catalogueRoutes } from './routes/catalogue';
import { checkoutRoutes } from './routes/checkout';
import { contentRoutes } from './routes/content';
import { customerRoutes } from './routes/customers';
import { deviceKeyRoutes } from './routes/deviceKeys';
import { documentRoutes, drawingRoutes } from './routes/documents';
import { engagementRoutes } from './routes/engagement';
import { garageRoutes } from './routes/garage';
import { googleMapsRoutes } from './routes/googleMaps';
import { googlePlacesRoutes } from './routes/googlePlaces';
import { identityControl, identityRoutes } from './routes/identity';
import { ipEchoRoutes } from './routes/ipEcho';
import { locationRoutes } from './routes/locations';
import { logisticRoutes } from './routes/logistic';
import { lookwellRoutes } from './routes/lookwell';
import { metricsRoutes } from './routes/metrics';
import { orderControl, orderRoutes, orderRoutesV2 } from './routes/orders';
import { crossLinkRoutes, partRoutes } from './routes/parts';
import { paymentRoutes } from './routes/payments';
import { pictureRoutes } from './routes/pictures';
import { plateRoutes } from './routes/plates';
import { recognitionRoutes } from './routes/recognition';
import { remoteConfigControl, remoteConfigRoutes } from './routes/remoteConfig';
import { returnRoutes, returnRoutesV3 } from './routes/returns';
import { siteRoutes } from './routes/site';
import { webViewRoutes } from './routes/sites';
import { storageRoutes } from './routes/storage';
import { serviceBusRoutes, ticketRoutes } from './routes/support';
import { vehicleRoutes } from './routes/vehicles';
import { wishlistRoutes } from './routes/wishlists';
import { serializeLikeSearch, serializeLikeShop } from './serializeLikeShop';
import { createWorld, type World, type WorldOptions } from './world';

/** The browser version. A file with a fingerprint in its name never changes. */
const builtPages = (root: string) =>
  serveStatic({
    root,
    precompressed: true,
    onFound(path, c) {
      // Looks for 32 lower-case hex digits after `-` or `.` and before another `.`. Such a file
      // may stay in a cache for 31,536,000 seconds, which is 365 days. `index.html` doesn't match
      // and gets `no-cache`, so the browser asks again before it reuses its copy.
      const isImmutable = /[-.][0-9a-f]{32}\./.test(path);
      c.header('Cache-Control', isImmutable ? 'public, max-age=31536000, immutable' : 'no-cache');
    },
  });

const CUSTOMER_API = '/marketplace/v1/customer/api';

/** Routes that let tests control the backend and read all requests, passwords included. */
function addControl(app: Hono, world: World) {
  const control = new Control();
  // Sees only requests that no earlier handler has answered, so `createApp` calls `addControl`
  // before it adds the services.
  app.use(control.middleware);
  app.route('/test-control', control.routes);
  app.route('/test-control/remote-config', remoteConfigControl(world));
  app.route('/test-control/offers', offerControl(world));
  app.route('/test-control/orders', orderControl(world));
  app.route('/test-control', identityControl(world));
}

export interface AppOptions extends WorldOptions {
  /** The folder of the built browser version, to serve that too. */
  webRoot?: string;
  /** Adds the routes for tests. They expose every request, so set this to false outside tests. */
  isUnderTest?: boolean;
}

/** All the services that the app talks to, each under a path of its own. */
export function createApp({ webRoot, isUnderTest = true, ...options }: AppOptions = {}): Hono {
  // `options` is what remains of the argument without `webRoot` and `isUnderTest`. Routers made
  // with this world share its state. Those that are passed without a call, such as
  // `contentRoutes`, are constants of their modules, so a second app would mount the same ones.
  const world = createWorld(options);
  const storage = storageRoutes(world);

  const app = new Hono();
  // Scripts from another origin can't read headers such as `Date` unless they are exposed. This
  // middleware answers preflight requests itself, so they get no further, and browsers may reuse
  // that answer for 600 seconds.
  app.use(
    cors({
      origin: '*',
      exposeHeaders: ['Date', 'x-request-id', 'Web-View-Location'],
      maxAge: 600,
    }),
  );
  if (isUnderTest) addControl(app, world);
  app.route('/identity', identityRoutes(world));
  app.use('/marketplace/*', serializeLikeShop);
  app.use(`${CUSTOMER_API}/pim/vehicle/number-plate/*`, serializeLikeSearch);
  app.use('/lookwell', serializeLikeSearch);
  app.use('/marketplace/*', signedInOrGuest(world));
  app.route(CUSTOMER_API, locationRoutes);
  app.route(CUSTOMER_API, customerRoutes(world));
  app.route(CUSTOMER_API, addressRoutes(world));
  app.route(CUSTOMER_API, garageRoutes(world));
  app.route(CUSTOMER_API, cartRoutes(world));
  app.route(CUSTOMER_API, checkoutRoutes(world));
  app.route(CUSTOMER_API, wishlistRoutes(world));
  app.route(CUSTOMER_API, deviceKeyRoutes(world));
  app.route(CUSTOMER_API, billingRoutes(world));
  app.route(CUSTOMER_API, ticketRoutes);
  app.route(CUSTOMER_API, contentRoutes);
  app.route(CUSTOMER_API, orderRoutes(world));
  app.route(CUSTOMER_API, documentRoutes(world));
  app.route(CUSTOMER_API, returnRoutes);
  app.route('/esb', serviceBusRoutes(world));
  app.route(CUSTOMER_API, vehicleRoutes(world));
  app.route(CUSTOMER_API, catalogueRoutes(world));
  app.route(CUSTOMER_API, partRoutes(world));
  app.route(CUSTOMER_API, logisticRoutes);
  app.route(CUSTOMER_API, plateRoutes(world));
  app.route('/marketplace/v2/customer/api', crossLinkRoutes(world));
  app.route('/marketplace/v2/customer/api', orderRoutesV2);
  app.route('/marketplace/v3/customer/api', returnRoutesV3(world));
  app.route('/documents', drawingRoutes);
  app.route('/lookwell', lookwellRoutes(world));
  app.route('/recognition', recognitionRoutes(world));
  app.route('/metrics', metricsRoutes);
  app.route('/storage', storage);
  // The media host also serves the files that customers have uploaded.
  app.route('/pictures/storage', storage);
  app.route('/payments', paymentRoutes(world));
  // Has to stay below `/pictures/storage`, so that a broad pattern in these routes can't catch the
  // addresses of uploaded files first.
  app.route('/pictures', pictureRoutes);
  app.route('/engagement', engagementRoutes(world));
  app.route('/remote-config', remoteConfigRoutes(world));
  app.route('/ip-echo', ipEchoRoutes);
  app.route('/google-maps', googleMapsRoutes);
  app.route('/google-places', googlePlacesRoutes);
  app.route('/sites', webViewRoutes(world));

  // A path without a file goes on to the handlers below. If the folder has an `index.html`, that
  // answers `/` instead of the greeting.
  if (webRoot) app.use(builtPages(webRoot));
  app.get('/', (c) => c.text('The Tarvel backend is running.'));
  app.route('/', siteRoutes);

  app.notFound((c) =>
    c.json(
      { name: 'NotFound', detail: `Nothing answers ${c.req.method} ${c.req.path}`, status: 404 },
      404,
    ),
  );
  // A thrown `HttpError` is an expected refusal, so it isn't logged and the client receives its
  // own status and body. Any other error is logged, and the client gets a fixed text without the
  // error's message.
  app.onError((error, c) => {
    if (error instanceof HttpError) return c.json(error.body, error.status);
    console.error(error);
    return c.json({ name: 'ServerError', detail: 'Internal server error', status: 500 }, 500);
  });
  return app;
}
