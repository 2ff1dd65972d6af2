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
  /** Shows each message to whoever runs the backend by hand. */
  onSend?: (message: Omit<Message, 'at'>) => void;

  send(message: Omit<Message, 'at'>) {
    this.messages.push({ at: Date.now(), ...message });
    this.onSend?.(message);
  }

  clear() {
    this.messages = [];
  }
}
