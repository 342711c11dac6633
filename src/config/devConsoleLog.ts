/**
 * Marks places worth logging while debugging: add a `console.log` here for as long as you need one. It
 * writes nothing otherwise, as the values may contain customers' data.
 */
export function devConsoleLog(_label: string, _value?: unknown): void {}
