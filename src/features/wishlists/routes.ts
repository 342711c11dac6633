import type { Screens } from '@/navigation/routes';

export type WishlistsRoutes = {
  Wishlists: undefined;
  WishlistSingle: {
    id: number | string;
    shared?: boolean;
    /** The link that the list was opened from. */
    url?: string;
    /** What the header's share button shares; the screen sets it. */
    shareUrl?: string;
  };
};

export const wishlistsScreens = {
  Wishlists: async () => (await import('./WishlistsPage')).WishlistsPage,
  WishlistSingle: async () => (await import('./WishlistSinglePage')).WishlistSinglePage,
} satisfies Partial<Screens<keyof WishlistsRoutes>>;
