/**
 * The argument of a query for one order: its id. With `isQuiet` the query is a background refresh, which
 * shows neither a loading state nor an error.
 */
export type OrderArg<Id = number> = Id | { id: Id; isQuiet: true };

export const idOf = <Id extends number | string>(question: OrderArg<Id>): Id =>
  typeof question === 'object' ? question.id : question;

export const isQuiet = (question: OrderArg<number | string>) => typeof question === 'object';
