/*
 * Serves a catalogue in which a visitor goes from a car to a group of parts and from there back to
 * the shop. The shop's return URLs travel along in the query of each link, as templates with a
 * placeholder. Links to a part lead to `/redirect`, which fills in the part's id or number and
 * sends the visitor there. Lists of parts take the first eight that qualify, in the order of
 * `catalogue.ranked`.
 */
import { Hono, type Context } from 'hono';
import { html } from 'hono/html';
import { describePart } from '../catalogue/describePart';
import { HttpError } from '../HttpError';
import { slugify } from '../seeds/slugify';
import type { World } from '../world';
import { linkList, sitePage } from './sitePage';

const GROUPS = ['Engine', 'Brakes', 'Suspension', 'Body', 'Electrics', 'Interior'];
const PARTS_ON_A_PAGE = 8;

/**
 * The car makers' catalogue of original parts. Each link keeps the query parameters, which hold the
 * URLs that lead back to the shop.
 */
export function oemCatalogueRoutes({ catalogue }: World) {
  // Parameters in `more` replace those of the same name in the current query, so an older
  // `item_id` doesn't survive a new one.
  const keepQuery = (c: Context, path: string, more: Record<string, string> = {}) =>
    `${path}?${new URLSearchParams({ ...c.req.query(), ...more })}`;

  // Finds the model by the three slugs of the path, "Swift II" by `swift_ii`. They are formed as
  // in the `oem_url` of the seeds, so a change there is needed here too.
  const findModel = (c: Context) => {
    const { maker, line, model } = c.req.param();
    const found = catalogue.vehicles.models.find(
      (candidate) =>
        candidate.line.maker.slug === maker &&
        candidate.line.slug === line &&
        slugify(candidate.name) === model,
    );
    if (!found) throw new HttpError(404, 'NotFound', 'There is no such car');
    return found;
  };

  return new Hono()
    .get('/', (c) => {
      // The drawing changes just the heading; the parts listed are the same with and without it.
      const drawing = c.req.query('search_id');
      const links = catalogue.ranked.slice(0, PARTS_ON_A_PAGE).map((part): [string, string] => {
        const { name } = describePart(part);
        return [name, keepQuery(c, '/redirect', { item_id: String(part.id) })];
      });
      return c.html(sitePage(drawing ? `Drawing ${drawing}` : 'Original parts', linkList(links)));
    })
    .get('/redirect', (c) => {
      // An `item_id` takes precedence over a `pn`. The number is encoded because it can hold
      // characters with a meaning in URLs: "EK 4508" in `/search/{pn}` gives `/search/EK%204508`.
      // Without a return URL, the visitor lands on the start page of the catalogue.
      const { item_id, pn = '', back_url_id = '/', back_url_pn = '/' } = c.req.query();
      return c.redirect(
        item_id
          ? back_url_id.replace('{item_id}', item_id)
          : back_url_pn.replace('{pn}', encodeURIComponent(pn)),
      );
    })
    .get('/:maker/vin/', (c) =>
      c.html(
        sitePage(
          'Find your car',
          html`<form>
            <input name="vin" placeholder="VIN" aria-label="VIN" />
            <button>Search</button>
          </form>`,
        ),
      ),
    )
    .get('/:maker/:line/:model/', (c) => {
      const { name } = findModel(c);
      // The route's path ends with a slash, so the group can be appended directly, as in
      // `brakes/`.
      const links = GROUPS.map((group): [string, string] => [
        group,
        keepQuery(c, `${c.req.path}${group.toLowerCase()}/`),
      ]);
      return c.html(sitePage(`Original parts for ${name}`, linkList(links)));
    })
    .get('/:maker/:line/:model/:group/', (c) => {
      // This is the very object from the catalogue's list, not a copy. The filter below relies on
      // that, because `includes` compares objects by identity.
      const model = findModel(c);
      // The group isn't checked against `GROUPS`; one that matches no category gives an empty
      // table.
      const group = c.req.param('group');
      // The names differ from the shop's categories ("Brakes", "Brake System"), so compare their
      // first letters.
      const parts = catalogue.ranked.filter(
        ({ models, category: { trail } }) =>
          models.includes(model) && trail[0]?.slug.startsWith(group.slice(0, 4)),
      );
      // Cut after filtering, so that the page shows up to eight matching parts, not the matches
      // among the first eight.
      const rows = parts.slice(0, PARTS_ON_A_PAGE).map((part) => {
        const { id, number, category } = part;
        const byId = keepQuery(c, '/redirect', { item_id: String(id) });
        // Has no `item_id` of its own, so that `/redirect` goes by the number, while the "Buy"
        // link goes by the id.
        const byNumber = keepQuery(c, '/redirect', { pn: number });
        return html`<tr>
          <td>${category.name}</td>
          <td><a href="${byNumber}">${number}</a></td>
          <td><a href="${byId}" aria-label="Buy ${category.name}">Buy</a></td>
        </tr>`;
      });
      const table = html`<table>
        ${rows}
      </table>`;
      return c.html(sitePage(`${model.name}: ${group}`, table));
    });
}
