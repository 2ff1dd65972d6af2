import type { FastifyInstance } from 'fastify';
import type { RequestLog } from '../dev/RequestLog';
import { fromCaller } from './localAddress';
import { Refusal } from './Refusal';

const BODY_LIMIT = 32 * 1024 * 1024;
/** Far more than the app's records need, far less than what can't be written to a file any more. */
const MOST_LEVELS = 100;

const isDeeper = (value: unknown, levels: number): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some(each => isDeeper(each, levels - 1)));

/**
 * JSON, web forms and texts arrive parsed. Any other body stays a stream, `request.body as Readable`,
 * so that large uploads never stand in memory.
 */
export function parseBodies(app: FastifyInstance, requestLog: RequestLog) {
  const parseJson = app.getDefaultJsonParser('error', 'ignore');
  const asText = { parseAs: 'string', bodyLimit: BODY_LIMIT } as const;

  app.removeAllContentTypeParsers();
  // iPhones name an empty type for parts of films, as the storage's addresses are signed for none.
  app.addHook('onRequest', async ({ headers }) => {
    if (headers['content-type'] === '') delete headers['content-type'];
  });
  app.addContentTypeParser<string>('application/json', asText, (request, text, done) => {
    // Clients name the type also when they send nothing.
    if (!text.trim()) return done(null, undefined);
    return parseJson(request, fromCaller(text, request), (error, body: unknown) => {
      if (error) requestLog.noteBody(request, text);
      if (error) Object.assign(error, { message: 'The body is not valid JSON.' });
      const isTooDeep = !error && isDeeper(body, MOST_LEVELS);
      done(isTooDeep ? new Refusal(400, 'The body is nested too deeply.') : error, body);
    });
  });
  app.addContentTypeParser<string>(
    'application/x-www-form-urlencoded',
    asText,
    (_request, text, done) => done(null, Object.fromEntries(new URLSearchParams(text))),
  );
  app.addContentTypeParser<string>(/^text\//, asText, (_request, text, done) => done(null, text));
  app.addContentTypeParser('*', (_request, stream, done) => done(null, stream));
}
