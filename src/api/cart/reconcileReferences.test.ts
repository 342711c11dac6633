import { sampleCartLine } from '../../../test/samples';
import { reconcileReferences } from './reconcileReferences';

const id = 7;
const priced = sampleCartLine({ id, reference: 'A' });

test.each([
  {
    who: 'a guest keeps her own reference',
    held: { reference: 'B' },
    options: { isSignedIn: false },
    reference: 'B',
    sent: [],
  },
  {
    who: 'an edit goes to the account',
    held: { reference: 'B', needUpdateReference: true },
    options: { isSignedIn: true, updateReference: true },
    reference: 'B',
    sent: ['B'],
  },
  {
    who: 'an edit goes to the account with a pricing that is about something else, too',
    held: { reference: 'B', needUpdateReference: true },
    options: { isSignedIn: true },
    reference: 'B',
    sent: ['B'],
  },
  {
    who: 'an edit can take the reference away',
    held: { reference: '', needUpdateReference: true },
    options: { isSignedIn: true },
    reference: '',
    sent: [''],
  },
  {
    who: 'without an edit the account counts',
    held: { reference: 'B' },
    options: { isSignedIn: true, updateReference: true },
    reference: 'A',
    sent: ['A'],
  },
  {
    who: 'without an edit the account needs to be told only when asked for',
    held: { reference: 'B' },
    options: { isSignedIn: true },
    reference: 'A',
    sent: [],
  },
  {
    who: 'what agrees stays',
    held: { reference: 'A', needUpdateReference: true },
    options: { isSignedIn: true, updateReference: true },
    reference: 'A',
    sent: [],
  },
])('$who', ({ held, options, reference, sent }) => {
  const { offers, changes } = reconcileReferences(
    [priced],
    [sampleCartLine({ id, ...held })],
    options,
  );
  expect(offers).toMatchObject([{ id, reference }]);
  expect(changes).toEqual(sent.map((value) => ({ id, value })));
  if (options.isSignedIn) expect(offers[0]?.needUpdateReference).toBeFalsy();
});

test('lines that only the account has stay as they are', () => {
  const { offers, changes } = reconcileReferences([priced], [], { isSignedIn: true });
  expect(offers[0]).toBe(priced);
  expect(changes).toEqual([]);
});
