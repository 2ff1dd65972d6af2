import { PLATFORM } from '@/platform/os';
import { VesksApi } from '@/core/http/vesksApi';

/** The device gets the messages of whoever is signed in now. */
export const registerNotificationToken = (token: string, os: string = PLATFORM) =>
  VesksApi.post(`/push-notifications/register/${os}/`, { registration_id: token });
