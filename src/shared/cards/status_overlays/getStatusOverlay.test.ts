import { expect, test } from '@jest/globals';
import { getStatusOverlay } from './getStatusOverlay';

type Situation = Parameters<typeof getStatusOverlay>[0];

const situation: Situation = {
  isUploading: false,
  uploadingMediaStatus: 'INACTIVE',
  isVeskOwner: true,
  isLost: false,
  isDraft: true,
};

test.each<[string | null, Partial<Situation>]>([
  ['DRAFT', {}],
  ['DRAFT', { uploadingMediaStatus: 'NOT_APPLICABLE' }],
  ['PROCESSING', { uploadingMediaStatus: 'PROCESSING', isVeskOwner: false }],
  ['UPLOADING', { isUploading: true, uploadingMediaStatus: 'ERROR' }],
  ['ERROR', { uploadingMediaStatus: 'ERROR', isVeskOwner: false }],
  ['LOST', { isLost: true }],
  ['PROCESSING', { uploadingMediaStatus: 'PROCESSING', isLost: true }],
  ['PARTIAL_SUCCESS', { uploadingMediaStatus: 'PARTIAL_SUCCESS' }],
  ['SUCCESS', { uploadingMediaStatus: 'SUCCESS' }],
  ['DRAFT', { uploadingMediaStatus: 'SUCCESS', isVeskOwner: false }],
  [null, { uploadingMediaStatus: 'PARTIAL_SUCCESS', isVeskOwner: false, isDraft: false }],
  [null, { isDraft: false }],
  [null, { displayStatuses: [] }],
  [null, { uploadingMediaStatus: 'PROCESSING', displayStatuses: ['ERROR'] }],
  ['DRAFT', { uploadingMediaStatus: 'PROCESSING', displayStatuses: ['DRAFT'] }],
])('shows %s for %o', (overlay, changes) => {
  expect(getStatusOverlay({ ...situation, ...changes })).toBe(overlay);
});
