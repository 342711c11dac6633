/** Returns at least three numbers. A piece that isn't a number becomes NaN, which the comparison skips. */
export function getVersionArray(version: string): number[] {
  const pieces = version.split('.').map((piece) => parseInt(piece, 10));
  return [...pieces, 0, 0].slice(0, Math.max(pieces.length, 3));
}

/** An update to this release is never forced. */
const OPTIONAL_RELEASE = '4.10.1';

export function checkUpdateNeeded(current: number[], latest: number[]): boolean {
  if (latest.join('.') === OPTIONAL_RELEASE) return false;
  const pairs = latest.slice(0, 3).map((number, index) => [current[index] ?? 0, number] as const);
  const difference = pairs.find(([installed, newest]) => installed < newest || installed > newest);
  return difference !== undefined && difference[0] < difference[1];
}

interface Versions {
  currentVersion: string;
  latestVersion: string;
}

/** Whether the installed version is older than the newest one. */
export const checkVersion = ({ currentVersion, latestVersion }: Versions): boolean =>
  checkUpdateNeeded(getVersionArray(currentVersion), getVersionArray(latestVersion));
