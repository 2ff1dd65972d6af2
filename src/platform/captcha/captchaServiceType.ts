export interface CaptchaService {
  /** Ends when the service is ready. */
  initCaptcha(siteKey: string): Promise<unknown>;
  getCaptchaToken(action: string): Promise<{ token: string }>;
}
