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

interface VideoSearch {
  filters: { orgId?: number; isDraft: boolean };
  /** From 0. */
  page: number;
  sort: { updateDate: 1 | -1 };
}
interface VideoSearchResult {
  results: { video: TimelineVideo }[];
  page: number;
  totalPages: number;
}

const bearer = () => ({ Authorization: `Bearer ${tokenRef.current ?? ''}` });

export const searchVideosService = (query: VideoSearch) =>
  plainApi.post<VideoSearchResult>(`${SERVICE}/video/search`, {
    ...query,
    token: tokenRef.current,
  });

/** Finds a timeline video by its id, or by where it is used. */
export const getVideoService = (
  params: { id?: string; usedIn?: VideoUsage },
  signal?: AbortSignal,
) =>
  plainApi.get<{ video: TimelineVideo | null }>(`${SERVICE}/video`, {
    params,
    headers: bearer(),
    signal,
  });

export const createVideoService = ({ video }: { video: Omit<TimelineVideo, 'id'> }) =>
  plainApi.post<{ video: TimelineVideo }>(`${SERVICE}/video`, { video, token: tokenRef.current });

export const updateVideoService = (
  { filters, update }: { filters: { id: string }; update: Partial<TimelineVideo> },
  signal?: AbortSignal,
) => plainApi.patch(`${SERVICE}/video`, { filters, update, token: tokenRef.current }, { signal });

export const createExportedVideoService = ({
  exportedVideo,
}: {
  exportedVideo: Omit<ExportedVideo, 'id'>;
}) =>
  plainApi.post<{ exportedVideo: ExportedVideo }>(`${SERVICE}/exported_video`, {
    exportedVideo,
    token: tokenRef.current,
  });

export const getExportedVideoService = (id: string) =>
  plainApi.get<{ exportedVideo: ExportedVideo }>(
    `${SERVICE}/exported_video/${encodeURIComponent(id)}`,
    { headers: bearer() },
  );
