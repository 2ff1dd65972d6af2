import type { PhoneSystem } from './PhoneSystem';

interface Request {
  method: string;
  url: string;
  headers: [string, string][];
  data: { string?: string; formData?: object[] };
}

/** The module "Networking": the real network, as far as texts go. */
export function networking({ device, emit, fail }: PhoneSystem) {
  const running = new Map<number, AbortController>();
  let lastId = 0;

  async function send(id: number, { method, url, headers, data }: Request) {
    const abort = new AbortController();
    running.set(id, abort);
    try {
      if (data.formData) throw fail(`${method} ${url}: files have no stand-in in e2e/phone yet.`);
      const { signal } = abort;
      const answer = await fetch(url, { method, headers, body: data.string, signal });
      const text = await answer.text();
      const fields = Object.fromEntries(answer.headers);
      emit('didReceiveNetworkResponse', [id, answer.status, fields, url]);
      emit('didReceiveNetworkData', [id, text]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, String(error), false]);
    } finally {
      running.delete(id);
    }
  }

  return {
    abortRequest: (id: number) => running.get(id)?.abort(),
    clearCookies: (done: (hadSome: boolean) => void) => done(false),
    sendRequest:
      device.os === 'ios'
        ? (
            { headers, ...request }: Omit<Request, 'headers'> & { headers: Record<string, string> },
            started: (id: number) => void,
          ) => {
            started(++lastId);
            void send(lastId, { ...request, headers: Object.entries(headers) });
          }
        : (
            method: string,
            url: string,
            id: number,
            headers: Request['headers'],
            data: Request['data'],
          ) => void send(id, { method, url, headers, data }),
  };
}
