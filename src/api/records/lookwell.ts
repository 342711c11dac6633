/** A choice that the smart search offers to a question. */
export interface LookwellOption {
  /** The modification offered, in a question for the vehicle. */
  id?: number | string;
  content: string;
  image: string | null;
  /** An address without its scheme that repeats the search with this option chosen. */
  action: { select: string };
}

/** A fact that the smart search has recognised. */
export interface LookwellFilter {
  type: string;
  name: string;
  /** An address without its scheme that repeats the search without this fact. */
  action: { clear: string };
}

export interface LookwellQuestion {
  queryName: string;
  content: string;
  options: LookwellOption[] | null;
}

/** The facts that the smart search has found in a text, or for a number plate. Unknown ones are absent. */
export interface LookwellResult {
  query: {
    term?: string;
    /** A modification. */
    vehicle?: number;
    /** A car maker. */
    brand?: number;
    /** A model line. */
    line?: number;
    year?: number;
    category?: number;
    engineFuel?: string;
    /** The chassis number; a VIN when it is 17 characters long. */
    chasiNo?: string;
  };
  result: {
    question?: LookwellQuestion | Record<string, never>;
    filters?: LookwellFilter[] | null;
    /** A path on the product site, once the search is complete. */
    answer?: string;
    answerPartBrandId?: number | string;
  };
}

/** One recent text search, as the search sheet keeps them. */
export interface RecentSearch {
  term: string;
  manualSmartSearch?: LookwellResult;
}
