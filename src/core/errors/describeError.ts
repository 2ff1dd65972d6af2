import axios, { type AxiosError } from 'axios';

interface ErrorDescription {
  name: string;
  message: string;
  code?: string;
  status?: number;
  method?: string;
  url?: string;
  body?: unknown;
}

const SECRET_NAMES = new Set([
  'token',
  'access_token',
  'id_token',
  'refresh_token',
  'recovery_token',
  'registration_id',
  'password',
  'password1',
  'password2',
  'new_password',
  'new_password1',
  'new_password2',
  'old_password',
  'otp',
  'apikey',
  'authorization',
  'x-recaptcha-token',
  'client_secret',
]);
// In an address a code opens something; in an answer it names what went wrong.
const isSecretInAddress = (name: string) => SECRET_NAMES.has(name.toLowerCase()) || name === 'code';

const QUERY_VALUE = /([?&#])([^=&#\s]+)=([^&#\s"']*)/g;

/** A text in which no address keeps a token, key or code. */
export const withoutSecretsInText = (text: string) =>
  text.replace(QUERY_VALUE, (all, mark: string, name: string) =>
    isSecretInAddress(name) ? `${mark}${name}=…` : all,
  );

/** A copy without the values of fields that hold secrets. */
export function withoutSecrets(value: unknown, depth = 0): unknown {
  if (typeof value === 'string') return withoutSecretsInText(value);
  if (value instanceof Error) return describeError(value);
  if (typeof value !== 'object' || value === null || depth > 8) return value;
  if (Array.isArray(value)) return value.map(entry => withoutSecrets(entry, depth + 1));
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [
      name,
      SECRET_NAMES.has(name.toLowerCase()) ? '…' : withoutSecrets(entry, depth + 1),
    ]),
  );
}

/**
 * What may be told of an error, to the console, to records and to outside services: never headers
 * or the body of the request.
 */
export function describeError(error: unknown): ErrorDescription {
  if (typeof error !== 'object' || error === null) {
    return { name: 'Error', message: withoutSecretsInText(String(error)) };
  }
  const { name = 'Error', message = '', code, config, response } = error as Partial<AxiosError>;
  return {
    name,
    message: withoutSecretsInText(String(message)),
    ...(code !== undefined && { code }),
    ...(config?.url && {
      method: config.method?.toUpperCase(),
      url: withoutSecretsInText(axios.getUri({ baseURL: config.baseURL, url: config.url })),
    }),
    ...(response && { status: response.status, body: withoutSecrets(response.data) }),
  };
}

export const getErrorMessage = (error: unknown) => describeError(error).message;
