/** A `responseHandler` for endpoints that return a file. The body of an error is JSON, as everywhere. */
export const readFile = (response: Response): Promise<unknown> =>
  response.ok ? response.arrayBuffer() : response.json();
