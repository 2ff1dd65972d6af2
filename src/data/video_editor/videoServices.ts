import { plainApi } from '@/core/http/plainApi';
import { BASE_BACKEND_URL, tokenRef } from '@/core/http/vesksApi';
import type { TimelineVideo, VideoUsage } from '@/data/video_editor/timelineVideoRecords';
import type { S3SinglePartUploadDetails } from '@/data/uploads/uploader/prepareS3SinglePartUploadDetails';

const SERVICE = `${BASE_BACKEND_URL}/api/common_services/content`;

/** A timeline video on its way to become one file, in a slot of the storage. */
export interface ExportedVideo {
  id: string;
  config: TimelineVideo['config'];
  videoId: string;
  storage: {
    type: 's3';
    url: string;
    bucket: string;
    key: string;
    taskId: string;
    s3UploadDetails: S3SinglePartUploadDetails;
  };
  assetIds: string[];
  usedIn: VideoUsage[];
  orgId: number;
  creatorId: number;
  exportStatus: 'PENDING' | 'DONE' | 'FAILED';
  thumbnail?: { url: string };
}

export const updateVideoService = (id: string, update: Partial<TimelineVideo>) =>
  plainApi.patch(`${SERVICE}/video`, { filters: { id }, update, token: tokenRef.current });

export const createExportedVideoService = (exportedVideo: Omit<ExportedVideo, 'id'>) =>
  plainApi.post<{ exportedVideo: ExportedVideo }>(`${SERVICE}/exported_video`, {
    exportedVideo,
    token: tokenRef.current,
  });

export const getExportedVideoService = (id: string) =>
  plainApi.get<{ exportedVideo: ExportedVideo }>(
    `${SERVICE}/exported_video/${encodeURIComponent(id)}`,
    { headers: { Authorization: `Bearer ${tokenRef.current ?? ''}` } },
  );
