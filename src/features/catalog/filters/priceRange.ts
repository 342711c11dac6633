/** In whole rupees. */
export interface PriceRange {
  min: number;
  max: number;
}

/**
 * Refuses 0, which stands for an unset end; equal ends pass.
 */
export const isUsableRange = ({ min, max }: PriceRange) => min > 0 && max >= min;
