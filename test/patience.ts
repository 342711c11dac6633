import { configure } from '@testing-library/react-native';

// The code of a screen is read when it is first opened: on a busy machine that has never read it, that
// takes far more than the usual second. Who runs a file by hand wants to know sooner that it fails.
configure({ asyncUtilTimeout: process.env.IS_WHOLE_RUN ? 100_000 : 20_000 });

// The backend answers between a test's own steps, and what it brings is drawn then, as in the app.
beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
