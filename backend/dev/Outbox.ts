export interface Message {
  /** ms since 1970. */
  at: number;
  to: string;
  kind: 'mail' | 'sms';
  subject: string;
  text: string;
  code?: string;
  link?: string;
}

/** Mails and short messages that would have been sent. */
export class Outbox {
  messages: Message[] = [];

  send(message: Omit<Message, 'at'>) {
    this.messages.push({ at: Date.now(), ...message });
  }

  clear() {
    this.messages = [];
  }
}
