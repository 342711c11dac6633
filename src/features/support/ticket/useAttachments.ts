/*
 * Keeps the files attached to a form, from picking them to naming them for the storage. Picked
 * files pass the count and size checks, get a distinct name and join the list, which the form
 * reads together with `ticketKey` when it sends a ticket.
 */
import { useState } from 'react';
import { createUuid } from '@/platform/createUuid';
import { mediaPicker } from '@/platform/mediaPicker';
import { showAlert, showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { checkPicked, MAX_ATTACHMENTS, nameAttachments, type Attachment } from './attachments';

/** The photos and videos that go with a form's next ticket. */
export function useAttachments() {
  const dispatch = useAppDispatch();
  const [ticketKey] = useState(createUuid);
  const [files, setFiles] = useState<Attachment[]>([]);
  // Names stay taken after `remove` and `clear`, because the key, and with it the upload folder,
  // stays the same: a second `a.jpg` becomes `a-2.jpg`.
  const [takenNames, setTakenNames] = useState<ReadonlySet<string>>(new Set());
  const [isPicking, setIsPicking] = useState(false);

  const add = async () => {
    setIsPicking(true);
    const room = MAX_ATTACHMENTS - files.length;
    // A rejected pick counts as no pick: the list stays as it is, without a message.
    const picked = await mediaPicker.pickSeveral(room, 'Processing files').catch(() => null);
    setIsPicking(false);
    if (!picked) return;

    const { accepted, isTooMany, isTooLarge } = checkPicked(picked, files.length);
    if (isTooMany) {
      const message = `Maximum ${MAX_ATTACHMENTS} files allowed`;
      dispatch(showTimeoutAlert({ type: 'warning', message }));
    }
    if (isTooLarge) {
      const alertMessage = 'Only photos up to 20 MB and video files up to 200 MB are allowed';
      dispatch(showAlert({ alertHeader: 'Error', alertMessage }));
    }
    const named = nameAttachments(accepted, { taken: takenNames, ticketKey, from: files.length });
    setTakenNames(new Set([...takenNames, ...named.map(({ storedName }) => storedName)]));
    setFiles((attached) => [...attached, ...named]);
  };

  return {
    ticketKey,
    files,
    isPicking,
    add,
    remove: (file: Attachment) => setFiles(files.filter((attached) => attached !== file)),
    clear: () => setFiles([]),
  };
}
