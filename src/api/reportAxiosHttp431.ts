import { isAxiosError } from 'axios';
import { reportHttp431 } from './reportHttp431';

/** Reports an axios error if it is a 431 (headers too large). */
export function reportAxiosHttp431(client: string, error: unknown): void {
  if (!isAxiosError(error) || error.response?.status !== 431) return;
  const { config, response } = error;
  const requestId: unknown = response.headers['x-request-id'];
  reportHttp431({ client, method: config?.method, requestId, url: config?.url });
}
