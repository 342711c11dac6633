import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';

export interface LinkRequest {
  /** Any absolute address. */
  url: string;
  /** The app was opened with this link: its screen has to wait until the home page is reached. */
  initial?: boolean;
}

/**
 * Opens a link: a screen of the app, or a page outside it. The handler is imported with the first link
 * only: it imports the features, which import this file.
 */
export const navigateByUrl = createAppAsyncThunk(
  'navigator/navigateByUrl',
  async (request: LinkRequest, store) => {
    const { handleLink } = await import('@/links/handleLink');
    await handleLink(request, store);
  },
);
