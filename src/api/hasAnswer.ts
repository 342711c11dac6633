/** For requests that the backend has only carried out when it answers with status 200 and a body. */
export const hasAnswer = ({ status }: Response, body: unknown) => status === 200 && Boolean(body);
