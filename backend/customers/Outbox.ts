export interface Message {
  /** An e-mail address or a phone number in international form. */
  to: string;
  text: string;
  /** The one-time code of an SMS. */
  code?: string;
  /** The link of an e-mail. */
  link?: string;
}

/** The e-mails and SMS that real services would send: the developer reads them in the log. */
export class Outbox {
  readonly messages: Message[] = [];

  constructor(private readonly log: (line: string) => void) {}

  send(message: Message): void {
    this.messages.push(message);
    this.log(`To ${message.to}: ${message.text} ${message.code ?? message.link ?? ''}`);
  }
}
