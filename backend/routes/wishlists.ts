/*
 * Exposes wishlists over HTTP and leaves their rules to `customers/wishlists`. Lists go through
 * `toWishlist` on their way out, whereas changes to existing lists answer with a bare success. A
 * change that fails has to throw, since the handlers look at no result.
 */
import { Hono } from 'hono';
import { signedIn } from '../customers/signedIn';
import {
  addParts,
  addWishlist,
  deleteWishlist,
  editWishlist,
  findWishlist,
  listsOfParts,
  removeParts,
  toWishlist,
  type WishlistInput,
  type WishlistPartsArgs,
} from '../customers/wishlists';
import type { World } from '../world';

export const wishlistRoutes = (world: World) => {
  // Needed to create a list, to find one by id and to add parts. The other operations work on the
  // signed-in customer alone.
  const { customers } = world;
  // Hono tries routes in the order they are added, so "/crm/wishlist/list" has to stay before
  // "/crm/wishlist/:id", or "list" would be taken for an id.
  return new Hono()
    .get('/crm/wishlist/list', signedIn, (c) => {
      // Without a limit in the query, 0 is passed on.
      const partsLimit = Number(c.req.query('partsLimit') ?? 0);
      return c.json({
        items: c.var.customer.wishlists.map((list) => toWishlist(list, partsLimit)),
      });
    })
    .post('/crm/wishlist', signedIn, async (c) =>
      c.json(toWishlist(addWishlist(customers, c.var.customer, await c.req.json<WishlistInput>()))),
    )
    .get('/crm/wishlist/:id', signedIn, (c) =>
      c.json(toWishlist(findWishlist(customers, c.req.param('id')))),
    )
    .put('/crm/wishlist/:id', signedIn, async (c) => {
      editWishlist(c.var.customer, c.req.param('id'), await c.req.json<WishlistInput>());
      return c.json({ success: true });
    })
    .delete('/crm/wishlist/:id', signedIn, (c) => {
      deleteWishlist(c.var.customer, c.req.param('id'));
      return c.json({ success: true });
    })
    .post('/crm/wishlist/parts/add', signedIn, async (c) => {
      addParts(customers, c.var.customer, await c.req.json<WishlistPartsArgs>());
      return c.json({ success: true });
    })
    .post('/crm/wishlist/parts/remove', signedIn, async (c) => {
      removeParts(c.var.customer, await c.req.json<WishlistPartsArgs>());
      return c.json({ success: true });
    })
    .post('/crm/wishlist/parts/exist', signedIn, async (c) => {
      // A lookup, although it is a POST: the part ids travel in the body.
      const { partIds } = await c.req.json<Pick<WishlistPartsArgs, 'partIds'>>();
      return c.json(listsOfParts(c.var.customer, partIds));
    });
};
