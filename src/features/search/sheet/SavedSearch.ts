/** How a search has led to the catalogue, so that the sheet can go on there. */
export interface SavedSearch {
  /** The screen that the sheet lay over. */
  routeKey: string | undefined;
  vehicle?: number;
  term: string;
  /** The words didn't name the category alone: searched for again, they offer the others. */
  isTermOpen: boolean;
  /** The ids of the categories that were opened, the top one first. */
  trail: number[];
}
