/** Only an iPhone opens nothing on a sheet that is leaving. Elsewhere nobody has to wait for it. */
export const noteLeavingSheet = () => () => undefined;

export function whenSheetsAreGone(open: () => void): () => void {
  open();
  return () => undefined;
}
