import axios from 'axios';
import { reportAxiosHttp431 } from './reportAxiosHttp431';

// Import axios from here, so that no request sends cookies.

axios.defaults.withCredentials = false;
axios.interceptors.response.use(undefined, (error: unknown) => {
  reportAxiosHttp431('axios', error);
  return Promise.reject(error);
});

export { axios };
