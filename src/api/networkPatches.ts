import { cookieFreeFetch } from './cookieFreeFetch';

// Loaded before all else that sends requests, so that none leaves with cookies.

if (!('__tarvelCookieFree' in globalThis.fetch)) globalThis.fetch = cookieFreeFetch;
