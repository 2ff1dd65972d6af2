/*
 * Sends the requests behind cloud assets: searching, reading and registering records, ordering
 * smaller copies, making talking pictures and downloading files. The request functions only pass
 * on the client's promise, so retries and the handling of failures belong to the callers. Calls
 * through `VesksApi` add no token here, while the posts through `plainApi` put it into the body
 * themselves.
 */
import { plainApi } from '@/core/http/plainApi';
import { BASE_BACKEND_URL, tokenRef, VesksApi } from '@/core/http/vesksApi';
import type { CloudAsset, ResizeTarget } from './cloudAssetRecords';

const ASSETS = `${BASE_BACKEND_URL}/api/common_services/cloud_asset`;
const RESIZE = `${BASE_BACKEND_URL}/api/cloud_assets_processing/resize`;
const TALK = `${BASE_BACKEND_URL}/api/common_services/d-id/talk`;

/** Where `uploadToS3` asks for a place in the bucket. */
export const uploadEndpoints = (organization: number) => ({
  endpoint: `${ASSETS}/s3/upload/create`,
  multiPartEndpoints: {
    preSignEndpoint: `${ASSETS}/s3/upload/multipart/create?orgId=${organization}`,
    completeEndpoint: `${ASSETS}/s3/upload/multipart/complete`,
  },
});

/**
 * The token is read at the moment of the call and comes after the spread, so a field of the same
 * name can't replace it.
 */
export const searchCloudAssets = (fields: object) =>
  plainApi.post<unknown>(`${ASSETS}/search`, { ...fields, token: tokenRef.current });

export const getCloudAsset = ({ id }: { id: string }) =>
  VesksApi.get<{ cloudAsset: CloudAsset }>(ASSETS, { params: { id } });

/**
 * The record goes out without an id; the one in the answer has it.
 */
export const createCloudAsset = (cloudAsset: Omit<CloudAsset, 'id'>) =>
  plainApi.post<{ cloudAsset: CloudAsset }>(ASSETS, { cloudAsset, token: tokenRef.current });

export const resizeCloudAssetForResolution = (request: {
  cloudAssetId: string;
  resolution: ResizeTarget;
}) => VesksApi.post<{ taskId: string }>(RESIZE, request);

export const getResizeCloudAssetForResolutionTask = ({ taskId }: { taskId: string }) =>
  VesksApi.get<{ cloudAssetProcessingTask: { status: string } }>(`${RESIZE}/task`, {
    params: { taskId },
  });

/** A picture that learns to say a text; further fields are the service's own. */
export interface Talk {
  id: string;
  /** "error" when it can't be made. */
  status: string;
  /** The film, once it is there. */
  result_url?: string;
  source_url: string;
}

export const generateTalkingAvatarService = (talk: { text: string; avatar: string }) =>
  plainApi.post<Talk>(TALK, { ...talk, token: tokenRef.current });

export const getTalkingAvatarService = (id: string) =>
  plainApi.get<Talk>(`${TALK}/${encodeURIComponent(id)}`);

interface Bodies {
  blob: Blob;
  arraybuffer: ArrayBuffer;
}

/**
 * `Bodies` ties the response type to the type of the body: 'arraybuffer' gives an `ArrayBuffer`,
 * and a call without options gives a `Blob`.
 */
export const downloadFileService = <Type extends keyof Bodies = 'blob'>(
  url: string,
  { responseType = 'blob' as Type }: { responseType?: Type } = {},
) => plainApi.get<Bodies[Type]>(url, { responseType });
