/** How many of the things give each answer. */
export function countBy<Thing, Answer>(
  things: Thing[],
  answersOf: (thing: Thing) => Iterable<Answer>,
): Map<Answer, number> {
  const counts = new Map<Answer, number>();
  for (const thing of things) {
    for (const answer of answersOf(thing)) counts.set(answer, (counts.get(answer) ?? 0) + 1);
  }
  return counts;
}
