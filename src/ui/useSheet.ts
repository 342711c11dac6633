import { useRef, useState } from 'react';

interface Opening<Content> {
  isVisible: boolean;
  /** What the sheet was last opened for. */
  content?: Content;
}

/**
 * Holds a sheet that opens again and again. `close` and `isStillUp` belong to the opening in which they
 * were taken: work that ends late leaves the next one alone.
 */
export function useSheet<Content = void>() {
  const [opening, setOpening] = useState<Opening<Content>>({ isVisible: false });
  const newest = useRef(opening);
  const change = (next: Opening<Content>) => {
    newest.current = next;
    setOpening(next);
  };
  const isStillUp = () => opening.isVisible && opening === newest.current;
  return {
    ...opening,
    open: (content: Content) => change({ isVisible: true, content }),
    isStillUp,
    close: () => {
      if (isStillUp()) change({ ...opening, isVisible: false });
    },
  };
}
