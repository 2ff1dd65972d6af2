import { plainApi } from '@/core/http/plainApi';
import { BASE_BACKEND_URL, tokenRef } from '@/core/http/vesksApi';
import type { TimelineVideo, VideoUsage } from '@/data/video_editor/timelineVideoRecords';

/** Finds a timeline video by its id, or by where it is used. */
export const getVideoService = (params: { id?: string; usedIn?: VideoUsage }) =>
  plainApi.get<{ video: TimelineVideo | null }>(
    `${BASE_BACKEND_URL}/api/common_services/content/video`,
    { params, headers: { Authorization: `Bearer ${tokenRef.current ?? ''}` } },
  );
