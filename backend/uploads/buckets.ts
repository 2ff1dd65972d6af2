import type { StoredUpload } from './uploadRecords';

/** The first label of a bucket's host where there is one; here each is a folder of its own. */
export const BUCKET = 'storage';
export const ASSET_BUCKET = 'cloud-assets-staging';

export const buckets = [BUCKET, ASSET_BUCKET];

export const bucketOf = ({ kind }: Pick<StoredUpload, 'kind'>) =>
  kind === 'asset' ? ASSET_BUCKET : BUCKET;
