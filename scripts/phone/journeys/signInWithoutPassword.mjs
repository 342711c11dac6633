/** The customer before has agreed to sign in by fingerprint, or by Face ID. */
export async function signInWithoutPassword(phone, { press, arriveAt, leaveAccount }) {
  const ways = ['Sign in with biometrics'];
  if (phone.isIphone) ways.unshift('Sign in with Apple');
  for (const way of ways) {
    await leaveAccount();
    await press(way);
    await arriveAt('Home');
  }
}
