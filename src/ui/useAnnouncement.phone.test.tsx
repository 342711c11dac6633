/*
 * Checks which error texts go to the phone's screen reader. A spy on React Native's accessibility
 * call records the texts, `form` builds the elements, and `show` renders them one after another
 * into the same tree. Each test thus compares a sequence of states with the list of announcements.
 * All tests share the spy, so it is reset before each one.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AccessibilityInfo } from 'react-native';
import { AlertMessage } from './AlertMessage';
import { ErrorLine } from './ErrorLine';

const announced = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
const getAnnouncements = () => announced.mock.calls.map(([text]) => text);

beforeEach(() => announced.mockReset());

const form = (email?: string, password?: string, refusal?: string) => (
  <>
    <ErrorLine text={email} />
    <ErrorLine text={password} />
    {refusal && <AlertMessage type="error" message={refusal} />}
  </>
);
const show = async (first: ReactElement, ...next: ReactElement[]) => {
  const { rerender } = render(first);
  // Waiting for each update lets its effects run before the next element replaces it.
  for (const element of next) await act(async () => rerender(element));
};

test('all errors that appear at once are announced together', async () => {
  await show(form(), form('Enter your email', 'Enter a password', 'Try again'));
  expect(getAnnouncements()).toEqual(['Enter your email\nEnter a password\nTry again']);
});

test('an error is announced again only after it was gone', async () => {
  const [none, wrong] = [form(), form('Wrong email')];
  // Five states, two announcements: the repeated error stays silent, and the empty form in between
  // makes the same text count as new.
  await show(none, wrong, wrong, none, wrong);
  expect(getAnnouncements()).toEqual(['Wrong email', 'Wrong email']);
});

test('the errors that a page opens with aren’t announced', async () => {
  await show(
    <>
      <ErrorLine text="Enter your email" />
      <AlertMessage type="error" message="GST is missing" isAnnounced={false} />
      <AlertMessage type="warning" message="Prices may change" />
    </>,
  );
  expect(getAnnouncements()).toEqual([]);
});

test('an error on a screen that the customer has left isn’t announced', async () => {
  const navigation = { isFocused: () => false } as never;
  // The form starts empty, so the error is a real change: only `isFocused` returning false keeps
  // it silent.
  await show(
    <NavigationContext value={navigation}>{form()}</NavigationContext>,
    <NavigationContext value={navigation}>{form('', '', 'Try again')}</NavigationContext>,
  );
  expect(getAnnouncements()).toEqual([]);
});
