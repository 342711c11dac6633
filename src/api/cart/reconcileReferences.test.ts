/*
 * Checks how `reconcileReferences` settles a line whose reference on the device may differ from
 * the account's. In the table the account's line always has the reference "A", `held` describes
 * the device's line, and `reference` and `sent` are the expected result and the values for the
 * account.
 */
import { sampleCartLine } from '../../../test/samples';
import { reconcileReferences } from './reconcileReferences';

/**
 * Lines are matched by id, so both sides must share this one to be merged.
 */
const id = 7;
const priced = sampleCartLine({ id, reference: 'A' });

test.each([
  {
    rule: 'a guest keeps the reference on the device',
    held: { reference: 'B' },
    options: { isSignedIn: false },
    reference: 'B',
    sent: [],
  },
  {
    rule: 'an edit goes to the account',
    held: { reference: 'B', needUpdateReference: true },
    options: { isSignedIn: true, updateReference: true },
    reference: 'B',
    sent: ['B'],
  },
  {
    rule: 'an edit goes to the account even without `updateReference`',
    held: { reference: 'B', needUpdateReference: true },
    options: { isSignedIn: true },
    reference: 'B',
    sent: ['B'],
  },
  {
    rule: 'an edit can take the reference away',
    held: { reference: '', needUpdateReference: true },
    options: { isSignedIn: true },
    reference: '',
    sent: [''],
  },
  {
    rule: 'without an edit the account’s reference is used',
    held: { reference: 'B' },
    options: { isSignedIn: true, updateReference: true },
    reference: 'A',
    sent: ['A'],
  },
  {
    rule: 'without an edit nothing is sent, unless `updateReference` is set',
    held: { reference: 'B' },
    options: { isSignedIn: true },
    reference: 'A',
    sent: [],
  },
  {
    rule: 'equal references stay, and nothing is sent',
    held: { reference: 'A', needUpdateReference: true },
    options: { isSignedIn: true, updateReference: true },
    reference: 'A',
    sent: [],
  },
])('$rule', ({ held, options, reference, sent }) => {
  // For example, an edited "B" of a signed-in customer yields a line with "B" and the change { id:
  // 7, value: 'B' }.
  const { offers, changes } = reconcileReferences(
    [priced],
    [sampleCartLine({ id, ...held })],
    options,
  );
  expect(offers).toMatchObject([{ id, reference }]);
  // A `sent` of [''] expects one change that clears the reference, while [] expects no change at
  // all.
  expect(changes).toEqual(sent.map((value) => ({ id, value })));
  // A guest's line keeps the flag it had on the device, so only signed-in rows are checked.
  if (options.isSignedIn) expect(offers[0]?.needUpdateReference).toBeFalsy();
});

// With no held line, the offer is compared with itself, so the same object comes back, not a copy.
test('lines that only the account has stay as they are', () => {
  const { offers, changes } = reconcileReferences([priced], [], { isSignedIn: true });
  expect(offers[0]).toBe(priced);
  expect(changes).toEqual([]);
});
