import type { GenericTrackingProps } from '@/core/tracking/trackingRecords';

type Fields = Record<string, unknown>;

const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What the app itself says of every event: no page may say it in its place. */
const ownFields: Record<keyof GenericTrackingProps | 'event', true> = {
  event: true,
  ip: true,
  carrier: true,
  device_unique_identifier: true,
  has_notch: true,
  has_dynamic_island: true,
  device_screen_size: true,
  connectivity_state: true,
  version: true,
  app_version: true,
  app_env: true,
  across_sessions_id: true,
  vesks_session_id: true,
  vesks_user_id: true,
  org_id: true,
  lead_name: true,
  username: true,
  user_email: true,
  org_name: true,
  org_create_date: true,
  is_connected: true,
  app_state: true,
  date_utc: true,
  timestamp: true,
  event_counter: true,
  is_slow_connection: true,
  platform: true,
  origin: true,
};

/** The fields of an event that the preview page tells of; nothing for any other message. */
export function readFrontlinerEvent(
  { origin, data }: { origin: string; data: unknown },
  origins: string[],
): Fields | undefined {
  if (!origins.includes(origin) || !isFields(data) || data.action !== 'event') return undefined;
  if (!isFields(data.data)) return undefined;
  return Object.fromEntries(
    Object.entries(data.data).filter(([name]) => !Object.hasOwn(ownFields, name)),
  );
}
