/** A `responseHandler` for endpoints that return a file. The body of an error is JSON, as everywhere. */
export const readFile = (answer: Response): Promise<unknown> =>
  answer.ok ? answer.arrayBuffer() : answer.json();
