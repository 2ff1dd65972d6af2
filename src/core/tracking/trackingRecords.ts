export interface GenericTrackingProps {
  ip: string;
  carrier: string;
  device_unique_identifier: string;
  has_notch: boolean;
  has_dynamic_island: boolean;
  /** Height first. */
  device_screen_size: string;
  connectivity_state?: string;
  version: string;
  app_version: string;
  app_env: 'prod' | 'staging';
  across_sessions_id: string;
  vesks_session_id: string;
  vesks_user_id?: number;
  org_id?: number;
  lead_name?: string;
  username?: string;
  user_email?: string | null;
  org_name?: string;
  org_create_date?: string;
  is_connected: boolean | null;
  app_state: string;
  date_utc: string;
  /** ms since 1970, the same moment as `date_utc`. */
  timestamp: number;
  /** Counts the records of a launch, all kinds together. */
  event_counter: number;
  is_slow_connection: boolean;
  platform: string;
  origin: 'native';
}

export type TrackingRecord = GenericTrackingProps & Record<string, unknown>;

export const ELogType = { log: 'log', error: 'error' } as const;
export type ELogType = (typeof ELogType)[keyof typeof ELogType];
