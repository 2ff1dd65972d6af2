import { NativeModules } from 'react-native';
import { IS_ANDROID } from '@/platform/os';

export interface CaptchaService {
  /** Ends when the service is ready. */
  initCaptcha(siteKey: string): Promise<unknown>;
  getCaptchaToken(action: string): Promise<{ token: string }>;
}

const getNativeModule = (): CaptchaService => {
  const name = IS_ANDROID ? 'ActivityStarter' : 'Captcha';
  const module = NativeModules[name] as CaptchaService | undefined;
  if (!module) throw new Error('This build has no captcha service.');
  return module;
};

export const captchaService: CaptchaService = {
  initCaptcha: async siteKey => getNativeModule().initCaptcha(siteKey),
  getCaptchaToken: async action => getNativeModule().getCaptchaToken(action),
};
