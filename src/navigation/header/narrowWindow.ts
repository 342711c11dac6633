/** In a window narrower than this the header draws its parts closer together. */
export const NARROW_WINDOW = 340;
