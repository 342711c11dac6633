/**
 * A pseudo-random number from 0 up to 1, always the same for the same seed (such as a part's id) and salt
 * (a number for each property, such as the price). So random properties are computed when they are needed,
 * not stored. Each module takes its salts from a hundred of its own, so that its numbers are independent.
 */
export function seededRandom(seed: number, salt: number): number {
  let hash = Math.imul(seed ^ 0x9e3779b9, 0x85ebca6b) + Math.imul(salt + 1, 0xc2b2ae35);
  hash = Math.imul(hash ^ (hash >>> 15), 0x2c1b3c6d);
  hash = Math.imul(hash ^ (hash >>> 12), 0x297a2d39);
  return ((hash ^ (hash >>> 15)) >>> 0) / 2 ** 32;
}

/** One entry of a list that isn't empty, by chance. */
export function pickSeeded<T>(list: readonly T[], seed: number, salt: number): T {
  const entry = list[Math.floor(seededRandom(seed, salt) * list.length)];
  if (entry === undefined) throw new Error('There is nothing to pick from');
  return entry;
}
