interface InboxText {
  text: string;
  color: string;
}

interface InboxUrl {
  /** Missing if the campaign is for other platforms only. */
  android?: { text: string };
}

/** One entry of a message's body. The app shows the first. */
export interface InboxContent {
  title?: InboxText;
  message?: InboxText;
  media?: { url: string };
  action?: {
    hasUrl?: boolean;
    url?: InboxUrl;
    hasLinks?: boolean;
    links?: { url?: InboxUrl }[];
  };
}

/** A message of the customer's inbox as the engagement service delivers it. */
export interface InboxMessage {
  messageId?: string;
  /** On iOS, the SDK has the message's id here. `cleverTap` copies it to `messageId`. */
  _id?: string;
  /** The same on Android. */
  id?: string;
  isRead: boolean;
  /** Unix seconds. */
  date: number;
  /** The first one, in any letter case, tells the message's group. */
  tags?: string[];
  msg: {
    /** The background's colour. */
    bg?: string;
    /** Read when the message has no `tags` of its own. */
    tags?: string[];
    content?: InboxContent[];
  };
}

export interface InboxGroups {
  all: InboxMessage[];
  orders: InboxMessage[];
  promotions: InboxMessage[];
}
