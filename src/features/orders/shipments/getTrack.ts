import type { DeliveryType } from '@/api/records/checkout';
import type { Shipment, ShipmentBox, UnixTime } from '@/api/records/orders';

interface TrackStep {
  /** Steps up to the position of the current one are done. */
  position: number;
  label: string;
  /** The shipment statuses for which this is the current step. */
  statusDone: string[];
  /** The status in the shipment's history that has the step's date. */
  historyToStatus: string;
}

type StepName =
  | 'Created'
  | 'ReadyToSend'
  | 'Dispatched'
  | 'ReturnInProgress'
  | 'Returned'
  | 'LostInTransit'
  | 'Delivered';

/** The delivery steps, in the order in which the app shows them. */
export const STEP_TRACK_MAP: Record<StepName, TrackStep> = {
  Created: {
    position: 1,
    label: 'Created',
    statusDone: ['New', 'Request sent'],
    historyToStatus: 'New',
  },
  ReadyToSend: {
    position: 2,
    label: 'Ready to Send',
    statusDone: ['Manifested'],
    historyToStatus: 'Manifested',
  },
  Dispatched: {
    position: 3,
    label: 'Dispatched',
    statusDone: ['Dispatched', 'Claimed Lost'],
    historyToStatus: 'Dispatched',
  },
  ReturnInProgress: {
    position: 4,
    label: 'Return in Progress',
    statusDone: ['RTO'],
    historyToStatus: 'RTO',
  },
  Returned: {
    position: 5,
    label: 'Returned',
    statusDone: ['RTO Delivered'],
    historyToStatus: 'RTO Delivered',
  },
  LostInTransit: {
    position: 5,
    label: 'Lost In Transit',
    statusDone: ['Lost'],
    historyToStatus: 'Lost',
  },
  Delivered: {
    position: 7,
    label: 'Delivered',
    statusDone: ['Delivered'],
    historyToStatus: 'Delivered',
  },
};

const STEPS = Object.entries(STEP_TRACK_MAP) as [StepName, TrackStep][];

/** The status texts for shipments that don't arrive as planned, by the shipment's status. */
const TROUBLES: Record<string, string | undefined> = {
  RTO: 'Box cancelled',
  'RTO Delivered': 'Box cancelled',
  Lost: 'Lost in transit',
  'Claimed Lost': 'Delayed in transit',
};

export interface DrawnStep {
  label: string;
  isDone: boolean;
  /** When the step was reached, or is expected to be. */
  date?: { isExpected: boolean; time: UnixTime };
}

interface Track {
  /** Empty if the shipment's status is unknown to the app. */
  status: string;
  steps: DrawnStep[];
}

/** A box leaves on the day after it is ready; an express one on the same day. */
function getDispatchDay(readyAt: UnixTime, type?: DeliveryType): UnixTime {
  const date = new Date(readyAt * 1000);
  if (type !== 'express') date.setDate(date.getDate() + 1);
  return date.getTime() / 1000;
}

/** The status text of a box, and its delivery steps. */
export function getTrack(shipment: Shipment, { deliveryOption }: ShipmentBox): Track {
  const { status, history, reverse, shipment_eta } = shipment;
  const isPickup = deliveryOption?.type === 'self-pickup';
  const trouble = TROUBLES[status];
  const isOnWayBack = status === 'RTO' || status === 'RTO Delivered';
  const isLost = status === 'Lost';
  const dateOf = (step: TrackStep) => history?.find(({ to }) => to === step.historyToStatus)?.date;

  const isDrawn: Record<StepName, boolean> = {
    Created: true,
    ReadyToSend: !reverse || Boolean(trouble),
    Dispatched: !isPickup && (!trouble || Boolean(dateOf(STEP_TRACK_MAP.Dispatched))),
    ReturnInProgress: isOnWayBack,
    Returned: isOnWayBack,
    LostInTransit: isLost,
    Delivered: !isOnWayBack && !isLost,
  };
  const current = STEPS.find(([, { statusDone }]) => statusDone.includes(status))?.[1];
  const isDone = ({ position }: TrackStep) => position <= (current?.position ?? 0);

  const readyAt = isDone(STEP_TRACK_MAP.ReadyToSend) && dateOf(STEP_TRACK_MAP.ReadyToSend);
  const expectedDates: Partial<Record<StepName, UnixTime>> = {
    Dispatched: readyAt && !reverse ? getDispatchDay(readyAt, deliveryOption?.type) : undefined,
    Delivered: isPickup ? undefined : shipment_eta,
  };

  const steps = STEPS.filter(([name]) => isDrawn[name]).map(([name, step]): DrawnStep => {
    const doneAt = isDone(step) ? dateOf(step) : undefined;
    const time = doneAt ?? expectedDates[name];
    return {
      label: isPickup && name === 'ReadyToSend' ? 'Ready for Pickup' : step.label,
      isDone: isDone(step),
      date: time ? { isExpected: !doneAt, time } : undefined,
    };
  });
  return { status: trouble ?? steps.filter((step) => step.isDone).at(-1)?.label ?? '', steps };
}
