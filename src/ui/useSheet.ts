import { useRef, useState } from 'react';

interface Opening<Content> {
  isVisible: boolean;
  /** What the sheet was last opened for. */
  content?: Content;
}

/**
 * The state of a sheet that opens several times. `close` and `isStillOpen` concern only the opening in which
 * they were rendered, so that a late response can't close the sheet after it was opened again.
 */
export function useSheet<Content = void>() {
  const [opening, setOpening] = useState<Opening<Content>>({ isVisible: false });
  const newest = useRef(opening);
  const change = (next: Opening<Content>) => {
    newest.current = next;
    setOpening(next);
  };
  const isStillOpen = () => opening.isVisible && opening === newest.current;
  return {
    ...opening,
    open: (content: Content) => change({ isVisible: true, content }),
    isStillOpen,
    close: () => {
      if (isStillOpen()) change({ ...opening, isVisible: false });
    },
  };
}
