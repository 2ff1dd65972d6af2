import { expect, test } from '@jest/globals';
import type { CurrentFlow } from '@/core/activity/appActivityRecords';
import { findRestoreOffer } from './findRestoreOffer';

const draft = (sequenceId: string) => ({ sequenceId, modificationDate: 0 });
const creation: CurrentFlow = { flow: 'VESK_CREATION', hasIntroVideo: false, veskId: null };
const filmed = { ...creation, hasIntroVideo: true, videoUploadedToS3: false };
const none = null;
const newVesk = { veskId: null };

test.each([
  ['nothing was under way', null, ['new'], none],
  ['a quiz was under way', { ...filmed, flow: 'QUIZ_CREATION' as const }, ['new'], none],
  ['the editor has no drafts', filmed, [], none],
  ['the video was not uploaded', filmed, ['known'], newVesk],
  ['the video was uploaded', { ...filmed, videoUploadedToS3: true }, ['known'], none],
  ['a draft is new', creation, ['known', 'new'], newVesk],
  ['no draft is new', creation, ['known'], none],
  ['the vesk is on the server', { ...filmed, veskId: 7 }, ['known'], { veskId: 7 }],
  [
    'an edit was under way',
    { ...filmed, flow: 'VESK_EDITION' as const, veskId: 8 },
    ['new'],
    { veskId: 8 },
  ],
])('%s', (_name, flow, ids, offer) => {
  const found = { flow, knownDraftIds: ['known'], drafts: ids.map(draft) };
  expect(findRestoreOffer(found)).toEqual(offer);
});
