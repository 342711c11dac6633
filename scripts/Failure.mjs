/** An error that the developer can fix: scripts print its message without a stack. */
export class Failure extends Error {}
