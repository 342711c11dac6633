/*
 * Checks the status text and the steps that getTrack derives from a shipment's status, history,
 * delivery type and direction. Each row of the table is turned into a shipment by track, and the
 * resulting steps are written as short strings by format, so that a row reads like the list on the
 * screen. Dates come from dayOf, which counts days from the start of February 2024.
 */
import type { DeliveryType } from '@/api/records/checkout';
import type { Shipment } from '@/api/records/orders';
import { formatDay } from '../orderDates';
import { getTrack, type DrawnStep } from './getTrack';

/**
 * Months count from 0, so 1 is February, and days past its end roll over: in the leap year 2024,
 * day 30 is 1 March and day 40 is 11 March. The division gives seconds, the unit that getTrack
 * expects.
 */
const dayOf = (day: number) => new Date(2024, 1, day, 12).getTime() / 1000;
/** Each status a day after the one before it, from 27 February on. */
const reach = (...statuses: string[]) =>
  statuses.map((to, index) => ({ to, date: dayOf(27 + index) }));

interface Case {
  /**
   * Decides only the dates of the steps. Which steps are done follows from the status, so the two
   * can disagree on purpose, as in the row without a date.
   */
  history: Shipment['history'];
  type?: DeliveryType;
  reverse?: boolean;
}

/**
 * The expected arrival is fixed at day 40, which is why open deliveries read "by 11 Mar'24" in the
 * table.
 */
function track(status: string, { history, type = 'standard', reverse = false }: Case) {
  const shipment: Shipment = {
    id: 1,
    reference: 'BX1',
    reverse,
    status,
    history,
    createdAt: dayOf(27),
    shipment_eta: dayOf(40),
    sellerName: '',
    boxes: [],
  };
  return getTrack(shipment, { box_id: 1, deliveryOption: { type }, items: [] });
}

/** As "✓ Created 27 Feb'24", or "Delivered by 11 Mar'24" where the date is expected. */
const format = ({ label, isDone, date }: DrawnStep) =>
  [isDone && '✓', label, date?.isExpected && 'by', date && formatDay(date.time)]
    .filter(Boolean)
    .join(' ');

// Each row holds the name, the status, the facts, the expected status text and the expected steps.
// In the first row 'Manifested' was reached on 28 February, so dispatch is expected one day later,
// on the 29th; the express row keeps the 28th. An unknown status matches no step, which leaves the
// current position at 0, nothing done and the text empty.
test.each<[string, string, Case, string, string[]]>([
  [
    'ready',
    'Manifested',
    { history: reach('New', 'Manifested') },
    'Ready to Send',
    [
      "✓ Created 27 Feb'24",
      "✓ Ready to Send 28 Feb'24",
      "Dispatched by 29 Feb'24",
      "Delivered by 11 Mar'24",
    ],
  ],
  [
    'ready, express',
    'Manifested',
    { history: reach('New', 'Manifested'), type: 'express' },
    'Ready to Send',
    [
      "✓ Created 27 Feb'24",
      "✓ Ready to Send 28 Feb'24",
      "Dispatched by 28 Feb'24",
      "Delivered by 11 Mar'24",
    ],
  ],
  [
    'ready, without a date',
    'Manifested',
    { history: reach('New') },
    'Ready to Send',
    ["✓ Created 27 Feb'24", '✓ Ready to Send', 'Dispatched', "Delivered by 11 Mar'24"],
  ],
  [
    'to be picked up',
    'Dispatched',
    { history: reach('New', 'Manifested', 'Dispatched'), type: 'self-pickup' },
    'Ready for Pickup',
    ["✓ Created 27 Feb'24", "✓ Ready for Pickup 28 Feb'24", 'Delivered'],
  ],
  [
    'on its way back to the seller',
    'RTO',
    { history: reach('New', 'Manifested', 'Dispatched', 'RTO') },
    'Box cancelled',
    [
      "✓ Created 27 Feb'24",
      "✓ Ready to Send 28 Feb'24",
      "✓ Dispatched 29 Feb'24",
      "✓ Return in Progress 01 Mar'24",
      'Returned',
    ],
  ],
  [
    'returned to the seller without having been dispatched',
    'RTO Delivered',
    { history: reach('New', 'RTO Delivered') },
    'Box cancelled',
    ["✓ Created 27 Feb'24", '✓ Ready to Send', '✓ Return in Progress', "✓ Returned 28 Feb'24"],
  ],
  [
    'lost',
    'Lost',
    { history: reach('New', 'Lost') },
    'Lost in transit',
    ["✓ Created 27 Feb'24", '✓ Ready to Send', "✓ Lost In Transit 28 Feb'24"],
  ],
  [
    'claimed to be lost',
    'Claimed Lost',
    { history: reach('New', 'Manifested', 'Dispatched', 'Claimed Lost') },
    'Delayed in transit',
    [
      "✓ Created 27 Feb'24",
      "✓ Ready to Send 28 Feb'24",
      "✓ Dispatched 29 Feb'24",
      "Delivered by 11 Mar'24",
    ],
  ],
  [
    'to be returned',
    'Request sent',
    { history: reach('New'), reverse: true },
    'Created',
    ["✓ Created 27 Feb'24", 'Dispatched', "Delivered by 11 Mar'24"],
  ],
  [
    'in an unknown status',
    'Held by customs',
    { history: reach('New') },
    '',
    ['Created', 'Ready to Send', 'Dispatched', "Delivered by 11 Mar'24"],
  ],
])(
  'a box that is %s, in the status "%s", has the expected status text and steps',
  (_name, status, facts, text, steps) => {
    const result = track(status, facts);
    expect(result.status).toBe(text);
    // Comparing the whole array also checks the order of the steps and that no extra step is
    // drawn.
    expect(result.steps.map(format)).toEqual(steps);
  },
);
