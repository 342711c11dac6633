/*
 * Checks the field for a one-time code: confirming a number for the signed-in account, the
 * reaction to a refused code, and the countdown. The first group sends real codes through the test
 * backend, while the others pass in a `confirm` of their own to control its outcome. The
 * callbacks, the device's storage and the recorded events are shared by the tests, so they are
 * cleared before each one.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { AuthError } from '@/platform/AuthError';
import type { PhoneConfirmation } from '@/platform/AuthService';
import { deviceStorage } from '@/platform/deviceStorage';
import { recorder } from '@/platform/recorder.web';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import type { SentCode } from './oneTimeCode/confirmCode';
import { OtpConfirmInput } from './OtpConfirmInput';

const { otp } = Messages.validation;

const onConfirm = jest.fn();
const onError = jest.fn();
const show = (confirm?: SentCode) =>
  renderScreen(() => <OtpConfirmInput confirm={confirm} onConfirm={onConfirm} onError={onError} />);
/**
 * Returns null once the field is gone, which the tests check, while `fill` fails without a field.
 */
const field = () => screen.queryByLabelText('One-time code');
const fill = (code: string) => fireEvent.changeText(screen.getByLabelText('One-time code'), code);
const events = () => recorder.calls('cleverTap', 'recordEvent');

beforeEach(() => {
  deviceStorage.clearAll();
  recorder.clear();
  onConfirm.mockClear();
  onError.mockClear();
});

describe('a number for the account that is signed in', () => {
  afterEach(() => auth.signOut());

  // The titles tell the two cases apart: the first account has no number yet, and the second has
  // one to replace.
  test.each([
    ['is added', EMAILS.newcomer, '+919000000001'],
    ['replaces the one before', EMAILS.plain, '+919000000002'],
  ])('%s', async (_, email, phone) => {
    await signIn(createStore(), email);
    show(await auth.verifyPhoneNumber(phone));
    // The newest message is read after the number was sent for verification, so it holds the code
    // of this test.
    const code = (await backend.messages(phone)).at(-1)?.code ?? '';
    fill(code);
    await waitFor(() => expect(onConfirm).toHaveBeenCalledTimes(1));
    expect(auth.currentUser?.phoneNumber).toBe(phone);
    const reason = 'Phone Verification';
    // Compares the whole list, so a second event would fail the test too.
    expect(events()).toEqual([['otp_code_sent', { reason, result: 'success' }]]);
  });
});

describe('a refused code', () => {
  // Stands in for a sent code whose check fails with the given error.
  const refusing = (code: string): PhoneConfirmation => ({
    confirm: () => Promise.reject(new AuthError(code)),
  });

  // The last column tells whether the field stays. It does for a mistyped code, a lost connection
  // or too many attempts, and goes away for the other codes, including an unknown one.
  test.each([
    ['auth/invalid-verification-code', otp.invalid, true],
    ['auth/network-request-failed', 'Please check your internet connection', true],
    ['auth/too-many-requests', Messages.tooManyRequests, true],
    ['auth/code-expired', otp.expired, false],
    ['auth/provider-already-linked', Messages.validation.phone.connected, false],
    ['auth/never-heard-of', Messages.requestError, false],
  ])('with %s shows "%s", and can be typed again: %s', async (code, message, canTryAgain) => {
    show(refusing(code));
    fill('123456');
    expect(await screen.findByText(message)).toBeVisible();
    // The caller gets the error's code, while the customer reads the message.
    expect(onError).toHaveBeenCalledWith(code);
    expect(field() !== null).toBe(canTryAgain);
  });

  test('is replaced by the digits that are typed next', async () => {
    // Wrapped in a mock to record which codes are tried.
    const confirm = jest.fn(refusing('auth/invalid-verification-code').confirm);
    show({ confirm });
    const cells = screen.getByLabelText('One-time code');
    await userEvent.type(cells, '123456');
    await screen.findByText(otp.invalid);
    await userEvent.type(cells, '654321');
    await waitFor(() => expect(confirm).toHaveBeenCalledTimes(2));
    // The second code arrives without the first one's digits, so the field was emptied by typing
    // and not by the customer.
    expect(confirm.mock.calls).toEqual([['123456'], ['654321']]);
  });
});

describe('the countdown', () => {
  // The countdown lasts three minutes, so the tests move the clock themselves.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  // `act` lets React apply the updates of the passed ticks before the next check.
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

  test('reports once that the code is late, even after a pause in the background', () => {
    show({ confirm: jest.fn() });
    expect(screen.getByText(/^OTP will be disabled in 3:00$/)).toBeVisible();
    pass(1);
    expect(screen.getByText(/2:59$/)).toBeVisible();
    // No tick comes while the app is in the background.
    jest.setSystemTime(Date.now() + 60_000);
    // The clock has now moved by 1 + 60 + 2 = 63 seconds, and 180 - 63 = 117 leaves 1:57. Counting
    // ticks alone would show 2:57.
    pass(2);
    expect(screen.getByText(/1:57$/)).toBeVisible();
    expect(onError.mock.calls).toEqual([[otp.waiting]]);
    // Uses up the remaining 117 seconds exactly, so the code expires here.
    pass(117);
    expect(screen.getByText(otp.expired)).toBeVisible();
    expect(field()).toBeNull();
    // More time after the end must not report the expiry again.
    pass(10);
    expect(onError.mock.calls).toEqual([[otp.waiting], [otp.expired]]);
  });
});
