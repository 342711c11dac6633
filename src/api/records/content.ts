import type { UnixTime } from './orders';

/** An advertisement on the home page. */
export interface HomeSlide {
  id: number;
  image: string;
  /** Where a press on it leads. */
  url?: string;
  sort: number;
}

/** What a list tells about one of the site's pages. */
export interface PageSummary {
  id: number;
  slug: string;
  title: string;
  image: string;
  publish_date: UnixTime;
  short_desc: string;
}
