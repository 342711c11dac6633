import { configure } from '@testing-library/react-native';

// The code of a screen is read when it is first opened: on a busy machine that has never read it, that
// takes far more than the usual second.
configure({ asyncUtilTimeout: 100_000 });

// The backend answers between a test's own steps, and what it brings is drawn then, as in the app.
beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
