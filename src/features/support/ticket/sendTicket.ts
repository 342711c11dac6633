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

export interface TicketOutcome {
  isSent: boolean;
  /** What to tell the customer when the ticket hasn't reached the help desk. */
  failure?: string;
}

/** Without its files no ticket is sent: the form then stays as it is, ready for the next attempt. */
export const sendTicket =
  (request: Request): AppThunk<Promise<TicketOutcome>> =>
  async (dispatch) => {
    const { ticket, attachments, onProgress } = request;
    const files = attachments.length > 0 ? await upload(request).catch(() => null) : undefined;
    if (files === null) return { isSent: false, failure: Messages.requestError };

    onProgress('Creating support ticket...');
    const { odooCreateTicket } = esbApi.endpoints;
    const body = { ...ticket, files };
    const { error } = await dispatch(odooCreateTicket.initiate(body, { track: false }));
    if (!error) return { isSent: true };
    return { isSent: false, failure: failureOf(error).detail || Messages.requestError };
  };
