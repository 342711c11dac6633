import axios from 'axios';
import { cookieFreeFetch } from './cookieFreeFetch';
import { reportAxiosHttp431 } from './reportAxiosHttp431';

// Loaded before all else that sends requests, so that none leaves with cookies.

if (!('__tarvelCookieFree' in globalThis.fetch)) globalThis.fetch = cookieFreeFetch;

axios.defaults.withCredentials = false;
axios.interceptors.response.use(undefined, (error: unknown) => {
  reportAxiosHttp431('axios', error);
  return Promise.reject(error);
});
