import { esbApi } from '@/api/esbApi';
import type { SupportTicket } from '@/api/records/support';
import { failureOf } from '@/api/RequestFailure';
import { Messages } from '@/app/Messages';
import { settings } from '@/app/settings';
import { auth } from '@/platform/auth';
import { cloudStorage } from '@/platform/cloudStorage';
import type { AppThunk } from '@/store/AppThunk';
import type { Attachment } from './attachments';

interface Request {
  ticket: SupportTicket;
  attachments: Attachment[];
  ticketKey: string;
  /** Told what is being done, in the customer's words. */
  onProgress: (message: string) => void;
}

/** Stores the files, all at once, and gives their places in the order in which they were done. */
async function upload({ attachments, ticketKey, onProgress }: Request): Promise<string[]> {
  const token = await auth.currentUser?.getIdTokenResult();
  if (!token) throw new Error('Only a signed-in customer can attach files');

  const stored: string[] = [];
  const tell = () => onProgress(`Uploading file ${stored.length + 1} of ${attachments.length}...`);
  tell();
  await Promise.all(
    attachments.map(async (file) => {
      const path = ['tickets', token.claims.user_id, ticketKey, file.storedName].join('/');
      stored.push(
        (await cloudStorage.upload(file, { bucket: settings.TICKETS_BUCKET, path })).path,
      );
      if (stored.length < attachments.length) tell();
    }),
  );
  return stored;
}

/** Gives what to tell the customer when the ticket couldn't be sent. */
export const sendTicket =
  (request: Request): AppThunk<Promise<string | undefined>> =>
  async (dispatch) => {
    const { ticket, attachments, onProgress } = request;
    const { odooCreateTicket } = esbApi.endpoints;
    try {
      const files = attachments.length > 0 ? await upload(request) : undefined;
      onProgress('Creating support ticket...');
      await dispatch(odooCreateTicket.initiate({ ...ticket, files }, { track: false })).unwrap();
      return undefined;
    } catch (error) {
      return failureOf(error).detail || Messages.requestError;
    }
  };
