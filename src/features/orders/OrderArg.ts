/** Names an order by its id, and says if nobody has asked for it: then only the answer shows. */
export type OrderArg<Id = number> = Id | { id: Id; isQuiet: true };

export const idOf = <Id extends number | string>(question: OrderArg<Id>): Id =>
  typeof question === 'object' ? question.id : question;

export const isQuiet = (question: OrderArg<number | string>) => typeof question === 'object';
