/**
 * The argument of a query for one order: its id. With `isQuiet` the query is a background refresh, which
 * shows neither a loading state nor an error.
 */
export type OrderArg<Id = number> = Id | { id: Id; isQuiet: true };

export const idOf = <Id extends number | string>(arg: OrderArg<Id>): Id =>
  typeof arg === 'object' ? arg.id : arg;

export const isQuiet = (arg: OrderArg<number | string>) => typeof arg === 'object';
