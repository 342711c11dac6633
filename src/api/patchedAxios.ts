import axios from 'axios';
import { reportAxiosHttp431 } from './reportAxiosHttp431';

// Whoever sends requests with axios itself takes it from here, so that none leaves with cookies.

axios.defaults.withCredentials = false;
axios.interceptors.response.use(undefined, (error: unknown) => {
  reportAxiosHttp431('axios', error);
  return Promise.reject(error);
});

export { axios };
