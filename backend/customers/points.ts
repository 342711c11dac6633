/*
 * Keeps a customer's points as a history of dated entries. The balance is not stored but summed
 * from them, so whatever changes an entry changes the balance too. Purchases add positive entries
 * and spending negative ones.
 */
import type { PointsHistoryEntry, RechargeBundle } from '../../src/api/records/points';
import type { Customer } from './Customer';
import { sum } from './sum';

export const BUNDLES: RechargeBundle[] = [
  { id: 1, name: '20 points', price: 99, points: 20 },
  { id: 2, name: '60 points', price: 249, points: 60 },
  { id: 3, name: '150 points', price: 499, points: 150 },
];

type Spending = 'Parts Discovery Program' | 'Number Plate Search';

/**
 * Days begin at midnight UTC, not at local midnight.
 */
const dayOf = (seconds: number) => Math.floor(seconds / (24 * 60 * 60));

export const balanceOf = ({ points }: Customer) => sum(points.map(({ amount }) => amount));

export function addPoints({ points }: Customer, bundle: RechargeBundle, now: number): void {
  const date = Math.floor(now / 1000);
  points.push({ date, description: `Bought ${bundle.name}`, amount: bundle.points });
}

/** Spends one point. Returns false if the customer has none. */
export function spendPoint(customer: Customer, description: Spending, now: number): boolean {
  // Checked before anything is written, so spending can't take the balance below zero.
  if (balanceOf(customer) < 1) return false;
  const date = Math.floor(now / 1000);
  const ofToday = customer.points.find(
    (entry) => entry.description === description && dayOf(entry.date) === dayOf(date),
  );
  // Points spent on the same purpose on one day share an entry: three searches leave a single -3.
  if (ofToday) ofToday.amount -= 1;
  else customer.points.push({ date, description, amount: -1 });
  return true;
}

/** A sample history: 24 days of searches, with a purchase of points on every eighth day. */
export function createPointsHistory(now: number): PointsHistoryEntry[] {
  const DAYS = 24;
  return Array.from({ length: DAYS }, (_, index) => {
    // Runs from 24 days ago to yesterday, oldest first.
    const date = Math.floor(now / 1000) - (DAYS - index) * 24 * 60 * 60;
    const isPurchase = index % 8 === 0;
    // Purchases at 0, 8 and 16 bring 60 points, the other days spend 33, and 27 remain.
    if (isPurchase) return { date, description: 'Bought 20 points', amount: 20 };
    const description = index % 3 === 0 ? 'Number Plate Search' : 'Parts Discovery Program';
    return { date, description, amount: -1 - (index % 2) };
  });
}
