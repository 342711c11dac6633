/** A search that has opened the catalogue. The search sheet resumes it when the customer comes back. */
export interface SavedSearch {
  /** The key of the route below the search sheet. */
  routeKey: string | undefined;
  vehicle?: number;
  term: string;
  /** The text didn't determine the category: a new search for it offers the other categories, too. */
  isTermOpen: boolean;
  /** The ids of the categories that were opened, the top one first. */
  trail: number[];
}
