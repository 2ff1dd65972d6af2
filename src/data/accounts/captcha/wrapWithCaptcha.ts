import type { AxiosError } from 'axios';
import { log, logError } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import { coreHost } from '@/core/host/host';
import { getCaptchaToken } from './captchaBridge';
import type { ECAptchaAction } from './ECAptchaAction';

/** Goes onto the request. */
interface CaptchaOptions {
  headers: Record<string, string>;
}

// On from the first challenge to the end of this run.
let withCaptcha = false;

const isChallenge = (error: unknown) => {
  const { response } = error as Partial<AxiosError>;
  const { headers } = response ?? {};
  const action: unknown = headers?.['x-amzn-waf-action'] ?? headers?.['X-Amzn-Waf-Action'];
  return response?.status === 405 && action === 'captcha';
};

/** A call that the firewall may challenge: it is then sent once more, with a captcha token. */
export function wrapWithCaptcha<Body, Answer>(
  action: ECAptchaAction,
  call: (body: Body, options: CaptchaOptions) => Promise<Answer>,
) {
  return async function wrapped(body: Body): Promise<Answer> {
    const { dispatch } = coreHost();
    const record = (event: string) => ({ event, data: { action, withCaptcha } });
    dispatch(log(record('wrapWithCaptcha')));
    const token = withCaptcha ? await getCaptchaToken(action) : undefined;
    dispatch(log(record('wrapWithCaptcha: request')));
    try {
      return await call(body, { headers: token ? { 'x-recaptcha-token': token } : {} });
    } catch (error) {
      if (token || !isChallenge(error)) {
        dispatch(logError({ ...record('wrapWithCaptcha: error, throw'), error }));
        throw error;
      }
      withCaptcha = true;
      const { event, data } = record('wrapWithCaptcha: error, retry with captcha');
      dispatch(log({ event, data: { ...data, error: describeError(error) } }));
      return wrapped(body);
    }
  };
}
