/** Only an iPhone opens nothing on a sheet that is leaving, or beside one. Elsewhere nobody has to wait. */
export const noteSheet = (_isLeaving: boolean) => () => undefined;

export function afterSheetsClosed(open: () => void, _beside?: boolean): () => void {
  open();
  return () => undefined;
}
