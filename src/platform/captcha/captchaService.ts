import { NativeModules } from 'react-native';
import { IS_ANDROID } from '@/platform/os';
import type { CaptchaService } from './captchaServiceType';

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
