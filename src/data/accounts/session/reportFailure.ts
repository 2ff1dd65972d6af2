import type { AxiosError } from 'axios';
import { coreHost } from '@/core/host/host';
import { handleHttpErrors } from '@/core/http/handleHttpErrors';

/** Logs a failed call of a form, and tells the user when the server was not reached or failed. */
export function reportFailure(error: unknown) {
  handleHttpErrors(error);
  if (!(error as Partial<AxiosError>).response) coreHost().showNetworkError();
}
