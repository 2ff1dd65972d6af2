import type { AxiosError } from 'axios';

/** A refusal of the storage, or none to reach. It carries no address, since those are signed. */
export class StorageError extends Error {
  name = 'StorageError';

  constructor(
    readonly status: number,
    readonly errorCode?: string,
  ) {
    super(`The storage answered ${status}${errorCode ? ` (${errorCode})` : ''}.`);
  }
}

/** The same for a request that got no answer. */
export const unreachable = (error: unknown) => {
  const { code, message } = error as AxiosError;
  return Object.assign(new StorageError(0, code), {
    message: `No answer of the storage: ${message}`,
  });
};

/** The code in an XML answer of the storage, if there is one. */
export const getS3ErrorCode = (body: unknown) =>
  typeof body === 'string' ? /<Code>(.*)<\/Code>/.exec(body)?.[1] : undefined;
