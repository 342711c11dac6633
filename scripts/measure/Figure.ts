/** What was measured. The less the better. */
export interface Figure {
  name: string;
  value: number;
  unit?: string;
  /** Without one it is only compared with the last time. */
  target?: number;
}
