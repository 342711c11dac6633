/** The row at the upper edge of a list, and how much of it lies above the edge. */
interface Edge {
  index: number;
  cut: number;
}

const START: Edge = { index: 0, cut: 0 };

/** Remembers the scroll position of an unmounted list. A list with another first row starts at the top. */
export function createScrollMemory() {
  let first: unknown;
  let edge = START;
  return {
    save(rows: readonly unknown[], newEdge: Edge) {
      [first] = rows;
      edge = newEdge;
    },
    find: (rows: readonly unknown[]) => (rows[0] === first ? edge : START),
  };
}

export type ScrollMemory = ReturnType<typeof createScrollMemory>;
