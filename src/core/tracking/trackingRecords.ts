import type { getGenericTrackingProps } from './genericProps';

export type GenericTrackingProps = ReturnType<typeof getGenericTrackingProps>;
export type TrackingRecord = GenericTrackingProps & Record<string, unknown>;

export const ELogType = { log: 'log', error: 'error' } as const;
export type ELogType = (typeof ELogType)[keyof typeof ELogType];
