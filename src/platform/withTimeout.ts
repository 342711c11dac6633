/** Settles like `promise`, or resolves to `substitute` if `promise` takes longer than `milliseconds`. */
export function withTimeout<Value, Substitute>(
  promise: Promise<Value>,
  milliseconds: number,
  substitute: Substitute,
): Promise<Value | Substitute> {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<Substitute>((resolve) => {
    timer = setTimeout(() => resolve(substitute), milliseconds);
  });
  return Promise.race([promise, tooLate]).finally(() => clearTimeout(timer));
}
