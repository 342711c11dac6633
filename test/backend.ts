import { BackendControl } from '../backend/BackendControl';

/** The backend that this test file talks to. */
export const backend = new BackendControl(location.origin);
