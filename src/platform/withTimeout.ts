/** Resolves like `answer`, or to `substitute` if `answer` takes longer than `milliseconds`. */
export function withTimeout<Answer, Substitute>(
  answer: Promise<Answer>,
  milliseconds: number,
  substitute: Substitute,
): Promise<Answer | Substitute> {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<Substitute>((resolve) => {
    timer = setTimeout(() => resolve(substitute), milliseconds);
  });
  return Promise.race([answer, tooLate]).finally(() => clearTimeout(timer));
}
