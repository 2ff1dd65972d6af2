import { fileOf } from './files';
import type { PhoneSystem } from './PhoneSystem';

interface FormPart {
  fieldName: string;
  string?: string;
  /** Of a file. */
  uri?: string;
  name?: string;
  type?: string;
}

interface Request {
  method: string;
  url: string;
  headers: [string, string][];
  data: { string?: string; formData?: FormPart[] };
}

/** The module "Networking": the real network. */
export function networking(system: PhoneSystem) {
  const { device, emit } = system;
  const running = new Map<number, AbortController>();
  let lastId = 0;

  function formOf(parts: FormPart[]) {
    const form = new FormData();
    for (const { fieldName, string = '', uri, name, type } of parts) {
      if (uri) form.append(fieldName, new Blob([fileOf(system, uri)], { type }), name);
      else form.append(fieldName, string);
    }
    return form;
  }

  async function send(id: number, { method, url, headers, data }: Request) {
    const abort = new AbortController();
    running.set(id, abort);
    try {
      const { signal } = abort;
      const answer = await fetch(
        url,
        data.formData
          ? // The type that the app names lacks the boundary of the parts.
            { method, headers: withoutType(headers), body: formOf(data.formData), signal }
          : { method, headers, body: data.string, signal },
      );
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

const withoutType = (headers: Request['headers']) =>
  headers.filter(([name]) => name.toLowerCase() !== 'content-type');
