/*
 * Takes a wishlist's id from the path and opens the same screen for both kinds of link.
 */
import type { FollowLink } from './LinkRow';

export const openWishlist: FollowLink = ({ url, segments: [, , , id = ''] }) => ({
  route: 'WishlistSingle',
  params: { id, url: url.href },
});

/** A list that another customer shares. */
export const openSharedWishlist: FollowLink = ({ url, segments: [, second = '', third] }) => {
  // `/a/b/7` gives the id 7 and a shared list; `/a/7` gives the id 7 and `shared: false`.
  const shared = second !== '' && third !== undefined;
  return {
    route: 'WishlistSingle',
    params: { id: shared ? third : second, shared, url: url.href },
  };
};
