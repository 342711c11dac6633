/** A measured value. Lower is better. */
export interface Figure {
  name: string;
  value: number;
  unit?: string;
  /** Without a target, the value is only compared with the last committed one. */
  target?: number;
}
