import { isWeb } from '@/platform/os';
import type { CaptchaService } from './captchaServiceType';

// The web app has no captcha. The phone app in a browser gets tokens that only the local backend
// takes.
const forPhones = async <Answer>(answer: () => Answer) => {
  if (isWeb) throw new Error('The web app has no captcha service.');
  return answer();
};

let siteKey: string | undefined;

export const captchaService: CaptchaService = {
  initCaptcha: key =>
    forPhones(() => {
      siteKey = key;
    }),
  getCaptchaToken: action =>
    forPhones(() => {
      if (siteKey === undefined) throw new Error('The captcha service has not been started.');
      return { token: `${action.toLowerCase()}-${Date.now().toString(36)}` };
    }),
};
