import type { InboxMessage } from '../../src/api/records/inbox';

const HOUR = 3600;

interface Letter {
  tag: string;
  title: string;
  message: string;
  hoursAgo: number;
  url?: string;
  isRead?: boolean;
}

const LETTERS: Letter[] = [
  {
    tag: 'promotions',
    title: 'Monsoon offers are here',
    message: 'Wiper blades, mats and headlamps at up to 40% off until Sunday.',
    hoursAgo: 2,
    url: 'https://tarvel.example/best_offers/',
  },
  {
    tag: 'orders',
    title: 'Your order is on its way',
    message: 'The courier has picked up your parcel. Open your orders to follow it.',
    hoursAgo: 26,
    url: 'https://tarvel.example/u/profile/order/list/',
  },
  {
    tag: 'news',
    title: 'Find parts by number plate',
    message: 'Type your number plate in the search and see the parts that fit your car.',
    hoursAgo: 200,
    isRead: true,
  },
];

/** The newest first, as the engagement service delivers them. */
export function createInbox(): InboxMessage[] {
  const now = Math.floor(Date.now() / 1000);
  return LETTERS.map(({ tag, title, message, hoursAgo, url, isRead = false }, index) => ({
    messageId: `message-${index + 1}`,
    isRead,
    date: now - hoursAgo * HOUR,
    tags: [tag],
    msg: {
      bg: '#ffffff',
      content: [
        {
          title: { text: title, color: '#12477A' },
          message: { text: message, color: '#434761' },
          media: { url: '' },
          action: {
            hasUrl: url !== undefined,
            hasLinks: false,
            ...(url && { url: { android: { text: url } } }),
          },
        },
      ],
    },
  }));
}
