import { type AxiosAdapter, getAdapter } from 'axios';
import { earlyToken, takeEarlyAnswer } from '@/platform/page/earlyAnswers';
import { VesksApi } from './vesksApi';

/** Takes the user record that the web page has asked for already, if it is this session's. */
export const askEarly: AxiosAdapter = async config => {
  const isSameSession = config.headers.Authorization === `Bearer ${earlyToken()}`;
  const early = isSameSession ? await takeEarlyAnswer('user')?.catch(() => null) : null;
  if (!early?.ok) return getAdapter(VesksApi.defaults.adapter)(config);
  return {
    data: await early.text(),
    status: early.status,
    statusText: early.statusText,
    headers: Object.fromEntries(early.headers),
    config,
  };
};
