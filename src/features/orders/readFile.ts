/** How an endpoint reads an answer that is a file. A refusal is a record, as everywhere. */
export const readFile = (answer: Response): Promise<unknown> =>
  answer.ok ? answer.arrayBuffer() : answer.json();
