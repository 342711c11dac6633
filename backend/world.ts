import type { InboxMessage } from '../src/api/records/inbox';
import type { SupportTicket } from '../src/api/records/support';
import { Catalogue } from './catalogue/Catalogue';
import { createAccounts, type Accounts } from './customers/accounts';
import { createInbox } from './seeds/inbox';
import { createRemoteConfig, type RemoteConfig } from './seeds/remoteConfig';

/** A ticket as the help desk stores it. `createdAt` is in milliseconds. */
export type StoredTicket = SupportTicket & { id: number; createdAt: number };

/** The backend's state, created from the seeds at each start. */
export interface World extends Accounts {
  catalogue: Catalogue;
  inbox: InboxMessage[];
  /** The oldest first. */
  tickets: StoredTicket[];
  remoteConfig: RemoteConfig;
}

export interface WorldOptions {
  /** How many parts the catalogue holds. */
  parts?: number;
  /** Prints the codes and links that a real service would send by SMS or e-mail. */
  log?: (line: string) => void;
}

export function createWorld({ parts = 2_000, log = () => undefined }: WorldOptions = {}): World {
  const catalogue = new Catalogue(parts);
  return {
    ...createAccounts(catalogue, log),
    catalogue,
    inbox: createInbox(),
    tickets: [],
    remoteConfig: createRemoteConfig(),
  };
}
