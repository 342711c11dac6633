/*
 * Serves the pages of the help desk: sign-in, a customer's tickets and a general start page. The
 * sign-in route exchanges the ID token for a customer's id and remembers it in a map, under the
 * session named in the `Web-View-Session` header. The ticket pages look the customer up by that
 * header on each request, so the token is needed just once. The map lives as long as these routes
 * do, and a restart signs everybody out.
 */
import { Hono, type Context } from 'hono';
import { html } from 'hono/html';
import type { World } from '../world';
import { linkList, sitePage } from './sitePage';

const SHOP = 'https://tarvel.example';

const QUESTIONS = ['Where is my order?', 'How do I return a part?', 'How do I get my invoice?'];

/**
 * The help desk's site, where customers follow their tickets. The app signs them in by an ID token
 * in the URL.
 */
export function helpDeskRoutes({ customers, idTokens, tickets }: World) {
  /** The signed-in customers, by the session of their web view. */
  const customerIds = new Map<string | undefined, number>();
  const sessionOf = (c: Context) => c.req.header('Web-View-Session');
  const customerOf = (c: Context) => {
    const id = customerIds.get(sessionOf(c));
    return id === undefined ? undefined : customers.get(id);
  };

  // Hono tries routes in the order in which they are added, so the `*` route must stay last; it
  // answers whatever the others don't.
  return new Hono()
    .get('/firebase_auth/1.0', async (c) => {
      const { token = '', redirect = '/' } = c.req.query();
      const id = await idTokens.customerIdOf(token);
      // A token that yields no customer leaves the map as it was.
      if (id === undefined) return c.redirect('/web/login');
      customerIds.set(sessionOf(c), id);
      // Of the target, the path alone is kept: `/my/tickets?page=2` leads to `/my/tickets`.
      return c.redirect(new URL(redirect, c.req.url).pathname);
    })
    .get('/web/login', (c) =>
      c.html(
        sitePage('Sign in', html`<p>Please sign in on the site or in the app of the shop.</p>`),
      ),
    )
    .get('/my/tickets', (c) => {
      const customer = customerOf(c);
      if (!customer) return c.redirect('/web/login');
      // Tickets belong to a customer by email address, not by id.
      const own = tickets.filter(({ email }) => email === customer.email);
      // Without the return type, TypeScript would infer `string[]` for the pairs instead of a
      // tuple of label and link.
      const list = own.map(({ id, questionType }): [string, string] => [
        `#${id} ${questionType}`,
        `/my/tickets/${id}`,
      ]);
      return c.html(
        sitePage(
          `Tickets of ${customer.firstName}`,
          html`${own.length > 0 ? linkList(list) : html`<p>You have no tickets yet.</p>`}
            <p><a href="/">Help centre</a></p>`,
        ),
      );
    })
    .get('/my/tickets/:id', (c) => {
      // An id that isn't a number becomes NaN, which equals nothing, so it ends like an unknown
      // ticket.
      const id = Number(c.req.param('id'));
      const ticket = tickets.find((one) => one.id === id && one.email === customerOf(c)?.email);
      // A ticket under another address is treated like a missing one. The list in turn sends
      // visitors who aren't signed in to the login page.
      if (!ticket) return c.redirect('/my/tickets');
      const files = ticket.files ?? [];
      return c.html(
        sitePage(
          `Ticket ${id}`,
          html`<p>${ticket.comment}</p>
            <p>${files.length} attached files</p>`,
        ),
      );
    })
    .get('*', (c) =>
      c.html(
        sitePage(
          'Help centre',
          html`<ul>
              ${QUESTIONS.map((question) => html`<li>${question}</li>`)}
            </ul>
            ${linkList([
              customerOf(c) ? ['My tickets', '/my/tickets'] : ['Sign in', '/web/login'],
              ['Return policy', `${SHOP}/pages/static/return-policy/`],
              ['Contacts', `${SHOP}/pages/static/contacts/`],
              ['To the shop', `${SHOP}/`],
              ['Write to us', 'mailto:support@tarvel.example'],
              ['Call us', 'tel:+911140000000'],
              ['Instagram', '/website/social/instagram'],
              ['LinkedIn', '/website/social/linkedin'],
            ])}`,
        ),
      ),
    );
}
