import { configure } from '@testing-library/react-native';

// The code of a screen is read when it is first opened: on a busy machine that has never read it, that
// takes far more than the usual second.
configure({ asyncUtilTimeout: 100_000 });
