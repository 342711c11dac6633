import { Messages } from '@/config/Messages';

const { otp, phone } = Messages.validation;

interface OtpError {
  message: string;
  /** The analytics event that reports the error, and the event's `result`. */
  event?: [name: string, result: string];
  /** Show a countdown until the customer may try again. */
  startsCoolDown?: boolean;
}

const TOO_MANY_TRIES: OtpError['event'] = ['otp_code_expired', 'Too many tries'];

const OTP_ERRORS = new Map<string, OtpError>([
  ['auth/invalid-verification-code', { message: otp.invalid, event: ['otp_code_sent', 'fail'] }],
  ['auth/otp-waiting', { message: otp.waiting }],
  ['auth/code-expired', { message: otp.expired, event: TOO_MANY_TRIES }],
  ['auth/provider-already-linked', { message: phone.connected }],
  ['auth/credential-already-in-use', { message: phone.connected }],
  ['auth/user-disabled', { message: Messages.userDisabled }],
  ['auth/too-many-requests', { message: Messages.tooManyRequests, event: TOO_MANY_TRIES }],
  ['auth/quota-exceeded', { message: Messages.otpQuota, startsCoolDown: true }],
  [
    'auth/maximum-second-factor-count-exceeded',
    { message: Messages.otpQuota, startsCoolDown: true },
  ],
  // The code is still good: it can be typed again.
  ['auth/network-request-failed', { message: 'Please check your internet connection' }],
]);

/** The reaction to the error code of a refused one-time code. */
export const getOtpError = (errorCode: string): OtpError =>
  OTP_ERRORS.get(errorCode) ?? { message: Messages.requestError };

/** After these messages, the sent code can't be used any more. */
export const FINAL_MESSAGES: readonly string[] = [
  otp.expired,
  phone.connected,
  Messages.requestError,
];
