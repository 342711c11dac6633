/** An answer, or its substitute when nobody has answered after some milliseconds. */
export function inTime<Answer, Substitute>(
  answer: Promise<Answer>,
  milliseconds: number,
  substitute: Substitute,
): Promise<Answer | Substitute> {
  const tooLate = new Promise<Substitute>((resolve) => {
    setTimeout(() => resolve(substitute), milliseconds);
  });
  return Promise.race([answer, tooLate]);
}
