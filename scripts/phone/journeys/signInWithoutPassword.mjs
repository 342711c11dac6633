/** Two ways to sign in that only iPhones have. The customer before has agreed to use Face ID. */
export async function signInOnIphone(_phone, { press, arriveAt, leaveAccount }) {
  for (const way of ['Sign in with Apple', 'Sign in with biometrics']) {
    await leaveAccount();
    await press(way);
    await arriveAt('Home');
  }
}
