import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';

export interface LinkRequest {
  /** Any absolute address. */
  url: string;
  /** The app was opened with this link: its screen has to wait until the home page is reached. */
  initial?: boolean;
}

/**
 * Opens what a link leads to: a screen of the app, or a page outside it. The router is loaded with
 * the first link only, since it stands above the features that follow links.
 */
export const navigateByUrl = createAppAsyncThunk(
  'navigator/navigateByUrl',
  async (request: LinkRequest, store) => {
    const { handleLink } = await import('@/links/handleLink');
    await handleLink(request, store);
  },
);
