import { SharedObject } from './SharedObject';

/** What lies on the phone of the app's global `fetch`, Expo's own: the real network. */
class NativeResponse extends SharedObject {
  answer = new Response();
  get status() {
    return this.answer.status;
  }
  get statusText() {
    return this.answer.statusText;
  }
  get _rawHeaders() {
    return [...this.answer.headers];
  }
  text() {
    return this.answer.text();
  }
}

class NativeRequest extends SharedObject {
  private readonly abort = new AbortController();
  constructor(private readonly response: NativeResponse) {
    super();
  }
  async start(url: string, asked: RequestInit, body: Uint8Array<ArrayBuffer> | null) {
    const { method, headers } = asked;
    const { signal } = this.abort;
    this.response.answer = await fetch(url, { method, headers, body, signal });
  }
  cancel() {
    this.abort.abort();
  }
}

export const expoFetch = { NativeRequest, NativeResponse };
