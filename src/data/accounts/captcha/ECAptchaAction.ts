/** What a captcha token is asked for. */
export const ECAptchaAction = {
  LOGIN: 'LOGIN',
  SIGNUP: 'SIGNUP',
  GENERATE_OTP: 'GENERATE_OTP',
  PASSWORD_RESET: 'PASSWORD_RESET',
} as const;
export type ECAptchaAction = (typeof ECAptchaAction)[keyof typeof ECAptchaAction];
