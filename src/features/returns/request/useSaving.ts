import { useState } from 'react';

/** Runs a save, and tells when one has worked. A save that rejects has told her why. */
export function useSaving(onSaved: () => void) {
  const [isSaving, setIsSaving] = useState(false);
  const run = async (save: () => Promise<void>) => {
    setIsSaving(true);
    const isSaved = await save().then(
      () => true,
      () => false,
    );
    setIsSaving(false);
    if (isSaved) onSaved();
  };
  return { isSaving, run };
}
