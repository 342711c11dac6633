import { Hono } from 'hono';
import { HttpError } from '../HttpError';
import { helpDeskRoutes } from '../sites/helpDesk';
import { oemCatalogueRoutes } from '../sites/oemCatalogue';
import type { World } from '../world';
import { siteRoutes } from './site';

/** The web sites that the app shows in its web views, by their hosts. */
const createSites = (world: World): Record<string, Hono> => ({
  'tarvel.example': siteRoutes,
  'oem.tarvel.example': oemCatalogueRoutes(world),
  'help.tarvel.example': helpDeskRoutes(world),
});

/**
 * Serves the web sites under "/{host}/{path}" to the browser's web view. The header
 * "Web-View-Session" replaces their cookies.
 */
export function webViewRoutes(world: World) {
  const sites = createSites(world);
  return new Hono().all('/:host/*', async (c) => {
    const host = c.req.param('host');
    const site = sites[host];
    if (!site) throw new HttpError(404, 'NotFound', `There is no site ${host}`);
    const [, path] = c.req.url.split(`/sites/${host}`);
    const address = `https://${host}${path}`;
    const response = await site.fetch(new Request(address, c.req.raw));
    const location = response.headers.get('Location');
    // Send a redirect's target in a header: browsers hide it from `fetch`, and the app may refuse
    // to open it.
    return location
      ? c.body(null, 200, { 'Web-View-Location': new URL(location, address).href })
      : response;
  });
}
