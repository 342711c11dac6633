import { useRef, useState } from 'react';

/**
 * Runs one save at a time, and none after a successful one. If `save` rejects, the customer can try again.
 * This hook shows no error: `save` has to do that.
 */
export function useSaving(onSaved: () => void) {
  const [isSaving, setIsSaving] = useState(false);
  /** Stays true after a successful save: a press while the sheet is closing must not save again. */
  const isLocked = useRef(false);
  const run = async (save: () => Promise<void>) => {
    if (isLocked.current) return;
    isLocked.current = true;
    setIsSaving(true);
    const isSaved = await save().then(
      () => true,
      () => false,
    );
    setIsSaving(false);
    if (isSaved) onSaved();
    else isLocked.current = false;
  };
  return { isSaving, run };
}
