/** Only on an iPhone does a sheet have to wait for others to close: see `leavingSheets.ios.ts`. */
export const registerSheet = (_isLeaving: boolean) => () => undefined;

export function afterSheetsClosed(open: () => void, _beside?: boolean): () => void {
  open();
  return () => undefined;
}
