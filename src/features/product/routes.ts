import type { PopupTitle, Screens } from '@/navigation/routes';

export type ProductRoutes = {
  Product: {
    partId: number;
    /** The PIN to price the offers for, in place of the customer's own. */
    pin?: number | string;
    /** Scroll to the replacements. */
    replacement?: 'aftermarketOem';
    b2b?: boolean;
  };
  ProductGallery: PopupTitle & {
    images: string[];
    /** As many as there are images. */
    thumbnails: string[];
    /** The picture shown first. */
    index: number;
    damaged?: boolean;
  };
};

export const productScreens = {
  Product: async () => (await import('./Product')).Product,
  ProductGallery: async () => (await import('./GalleryPage')).GalleryPage,
} satisfies Partial<Screens<keyof ProductRoutes>>;
