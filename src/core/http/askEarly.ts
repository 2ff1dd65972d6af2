import { AxiosError, type AxiosAdapter, getAdapter } from 'axios';
import { type EarlyCall, FIRST_CALLS, takeEarlyAnswer } from '@/platform/page/earlyAnswers';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { tokenRef } from './authorization';
import { API_URL, VesksApi } from './vesksApi';

/** The web page makes this call first of all. */
export const USER_PATH = '/accounts/user/?mobile=true';

/** The first of each kind since the start; who has just signed in was told who he is without the first one. */
const firstCalls = new Map<string, EarlyCall>([['/accounts/user/', { path: USER_PATH }]]);

/** The next start makes the same calls while its script still loads. */
function remember(call: EarlyCall) {
  const kind = call.path.replace(/\d+|\?.*/g, '');
  if (!tokenRef.current || firstCalls.has(kind)) return;
  firstCalls.set(kind, call);
  // Without storage it starts as ever.
  deviceStorage
    .setItem(FIRST_CALLS, JSON.stringify([...firstCalls.values()]))
    .catch(() => undefined);
}

/** For the calls that every start makes: takes the answer that the web page has asked for already. */
export const askEarly: AxiosAdapter = async config => {
  const path = VesksApi.getUri(config).slice(API_URL.length);
  const call: EarlyCall = { path, ...(config.data && { body: config.data }) };
  remember(call);
  const answer = takeEarlyAnswer(call, tokenRef.current);
  if (!answer) return getAdapter(VesksApi.defaults.adapter)(config);
  const { response: early, text } = await answer.catch(() => {
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
  });
  const response = {
    data: text,
    status: early.status,
    statusText: early.statusText,
    headers: Object.fromEntries(early.headers),
    config,
  };
  if (early.ok) return response;
  const message = `Request failed with status code ${early.status}`;
  throw new AxiosError(message, undefined, config, undefined, response);
};
