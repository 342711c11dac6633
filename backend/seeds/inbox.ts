/*
 * Turns a fixed list of letters into inbox messages in the shape the site reads. Letters store
 * their age in hours, and each call works out the dates from the current time, so the messages
 * never grow older than intended. Optional parts of a letter are filled with defaults, so each
 * message has the same fields.
 */
import type { InboxContent, InboxMessage } from '../../src/api/records/inbox';

/**
 * In seconds, like the message dates.
 */
const HOUR = 3600;

interface Letter {
  tag: string;
  title: string;
  message: string;
  hoursAgo: number;
  isRead: boolean;
  action?: InboxContent['action'];
  /** A path on the media host. */
  picture?: string;
  bg?: string;
}

/**
 * Wraps a site path in the nested form that links in a message have, here under `android`.
 */
const leadTo = (path: string) => ({ android: { text: `https://tarvel.example${path}` } });

/**
 * Keep these in order of rising `hoursAgo`: nothing sorts them later, and the position also gives
 * the message its id. A letter inserted at the top would shift every id.
 */
const LETTERS: Letter[] = [
  {
    tag: 'promotions',
    title: 'Monsoon offers are here',
    message: 'Wiper blades, mats and headlamps at up to 40% off until Sunday.',
    hoursAgo: 2,
    isRead: false,
    picture: '/part/wiper-0.svg',
    action: { hasUrl: true, url: leadTo('/best_offers/') },
  },
  {
    tag: 'orders',
    title: 'Your order is on its way',
    message: 'The courier has picked up your parcel. Open your orders to follow it.',
    hoursAgo: 26,
    isRead: false,
    action: { hasUrl: true, url: leadTo('/u/profile/order/list/') },
  },
  {
    tag: 'news',
    title: 'Find parts by number plate',
    message: 'Type your number plate in the search and see the parts that fit your car.',
    hoursAgo: 200,
    isRead: true,
  },
  {
    tag: 'Promotions',
    title: 'Damaged boxes, sound parts',
    message:
      'A dent in the box doesn’t make the part inside any worse, only cheaper. We have looked into every box before we put it on sale, and you can send the part back as usual. See what is there today, before somebody else does.',
    hoursAgo: 800,
    isRead: true,
    bg: '#FFF6E5',
    action: { hasLinks: true, links: [{ url: leadTo('/damaged_parts/') }] },
  },
  {
    tag: 'orders',
    title: 'How was your delivery?',
    message: 'Your parcel has arrived. Something doesn’t fit? You have ten days to return it.',
    hoursAgo: 9000,
    isRead: true,
    action: { hasUrl: true, url: leadTo('/u/profile/returns/list/') },
  },
];

/** The newest first, as the engagement service delivers them. "{site}" stands for the backend's address. */
export function createInbox(): InboxMessage[] {
  // Whole seconds, read once so that all messages share one reference time. The letter of 26 hours
  // ago is dated 93,600 seconds before it.
  const now = Math.floor(Date.now() / 1000);
  return LETTERS.map(({ tag, title, message, hoursAgo, isRead, action, picture, bg }, index) => ({
    messageId: `message-${index + 1}`,
    isRead,
    date: now - hoursAgo * HOUR,
    tags: [tag],
    msg: {
      bg: bg ?? '#ffffff',
      content: [
        {
          title: { text: title, color: '#12477A' },
          message: { text: message, color: '#434761' },
          media: { url: picture ? `{site}/pictures/media${picture}` : '' },
          action: action ?? { hasUrl: false, hasLinks: false },
        },
      ],
    },
  }));
}
