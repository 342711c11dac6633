import { toErrorBody, isResponseLost } from '@/api/BaseQueryError';
import { esbApi } from '@/api/esbApi';
import type { SupportTicket } from '@/api/records/support';
import { Messages } from '@/config/Messages';
import { settings } from '@/config/settings';
import { auth } from '@/platform/auth';
import { cloudStorage } from '@/platform/cloudStorage';
import type { AppThunk } from '@/store/AppThunk';
import type { Attachment } from './attachments';

export interface TicketProgress {
  /** The current step as a text for the customer, such as "Uploading file 1 of 2...". */
  message: string;
  /** True until the ticket is sent to the help desk. */
  canCancel: boolean;
}

interface TicketRequest {
  ticket: SupportTicket;
  attachments: Attachment[];
  ticketKey: string;
  onProgress: (progress: TicketProgress) => void;
  /** Aborted when the customer cancels the ticket. */
  signal: AbortSignal;
}

/** Uploads the files in parallel. Returns their paths, in the order in which the uploads have ended. */
async function upload({ attachments, ticketKey, onProgress }: TicketRequest): Promise<string[]> {
  const token = await auth.currentUser?.getIdTokenResult();
  if (!token) throw new Error('Only a signed-in customer can attach files');

  const stored: string[] = [];
  const reportProgress = () => {
    const message = `Uploading file ${stored.length + 1} of ${attachments.length}...`;
    onProgress({ message, canCancel: true });
  };
  reportProgress();
  await Promise.all(
    attachments.map(async (file) => {
      const path = ['tickets', token.claims.user_id, ticketKey, file.storedName].join('/');
      stored.push(
        (await cloudStorage.upload(file, { bucket: settings.TICKETS_BUCKET, path })).path,
      );
      if (stored.length < attachments.length) reportProgress();
    }),
  );
  return stored;
}

export interface TicketOutcome {
  isSent: boolean;
  /** What to tell the customer when the ticket hasn't reached the help desk. */
  failure?: string;
}

/** Uploads the attachments, then sends the ticket. If an upload fails, no ticket is sent. */
export const sendTicket =
  (request: TicketRequest): AppThunk<Promise<TicketOutcome>> =>
  async (dispatch) => {
    const { ticket, attachments, onProgress, signal } = request;
    const files = attachments.length > 0 ? await upload(request).catch(() => null) : undefined;
    if (signal.aborted) return { isSent: false };
    if (files === null) return { isSent: false, failure: Messages.requestError };

    onProgress({ message: 'Creating support ticket...', canCancel: false });
    const { odooCreateTicket } = esbApi.endpoints;
    const body = { ...ticket, files };
    const { error } = await dispatch(odooCreateTicket.initiate(body, { track: false }));
    if (!error) return { isSent: true };
    const isLost = isResponseLost(error);
    const failure = isLost ? Messages.responseLost : toErrorBody(error).detail;
    return { isSent: false, failure: failure || Messages.requestError };
  };
