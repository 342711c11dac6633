import { configure } from '@testing-library/react-native';

// Screens are imported when they are first opened. On a busy machine, without Jest's cache, that
// takes much longer than the default time-out of a second. A file that is run by hand should fail
// sooner.
configure({ asyncUtilTimeout: process.env.IS_WHOLE_RUN ? 100_000 : 20_000 });

// Responses from the backend re-render the app outside `act`, which React would warn of.
beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
