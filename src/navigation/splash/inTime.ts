/** An answer, or its substitute when nobody has answered after some milliseconds. */
export function inTime<Answer>(
  answer: Promise<Answer>,
  milliseconds: number,
  substitute: Answer,
): Promise<Answer> {
  const tooLate = new Promise<Answer>((resolve) => {
    setTimeout(() => resolve(substitute), milliseconds);
  });
  return Promise.race([answer, tooLate]);
}
