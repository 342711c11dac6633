import { useRef, useState } from 'react';

/** Runs saves, one at a time, until one has worked. One that rejects has told her what there is to tell. */
export function useSaving(onSaved: () => void) {
  const [isSaving, setIsSaving] = useState(false);
  /** Stays on after a save that has worked: it takes a moment until the sheet goes. */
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
