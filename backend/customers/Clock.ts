/** The time by which codes, links and recent sign-ins grow old. A test may let hours pass. */
export class Clock {
  private ahead = 0;

  now(): number {
    return Date.now() + this.ahead;
  }

  pass(milliseconds: number): void {
    this.ahead += milliseconds;
  }
}
