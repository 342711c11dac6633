/** What whoever typed the command can mend: its message tells all, without a stack. */
export class Failure extends Error {}
