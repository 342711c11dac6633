/** Whether a filter is set: not to an empty list, and to neither 0 nor "". */
export const hasValue = (value: unknown) =>
  Array.isArray(value) ? value.length > 0 : Boolean(value);
