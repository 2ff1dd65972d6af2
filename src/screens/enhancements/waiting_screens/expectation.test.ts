import { expect, test } from '@jest/globals';
import {
  getInitialProcessingStatus,
  type IntroMediaProcessingStatus,
} from '@/data/content/open_vesk/introMediaProcessingStatus';
import { getFirstExpectation, getSecondExpectation } from './expectation';
import { allImproves, groupImproves } from './improves';

type Stages = Partial<IntroMediaProcessingStatus>;
const statusOf = (stages: Stages) => ({ ...getInitialProcessingStatus(), ...stages });

test.each<[Stages, string, string]>([
  [{ all: 'PROCESSING', s3: 'PROCESSING' }, 'Processing', 'Processing'],
  [{ subtitles: 'SUCCESS', questionSuggestion: 'PROCESSING' }, 'Processing', 'Success'],
  [{ subtitles: 'SUCCESS' }, 'Success', 'Success'],
  [{ subtitles: 'ERROR', enhancements: 'SUCCESS' }, 'AI Not Applicable', 'Success'],
  [{ subtitles: 'ERROR', enhancements: 'PROCESSING' }, 'AI Not Applicable', 'Processing'],
  [
    { subtitles: 'NOT_APPLICABLE', enhancements: 'ERROR' },
    'AI Not Applicable',
    'AI Not Applicable',
  ],
  [{ all: 'ERROR', s3: 'ERROR' }, 'Failed', 'Failed'],
  [{ s3: 'SUCCESS', original: 'ERROR', subtitles: 'SUCCESS' }, 'Failed', 'Failed'],
])('%j: first screen %s, second screen %s', (stages, first, second) => {
  expect(getFirstExpectation(statusOf(stages))).toBe(first);
  expect(getSecondExpectation(statusOf(stages))).toBe(second);
});

test('only what is done or being made is listed', () => {
  const early = statusOf({ all: 'PROCESSING', subtitles: 'SUCCESS', veskNameSuggestion: 'ERROR' });
  expect(groupImproves(allImproves, early)).toEqual({
    done: ['subtitles'],
    processing: ['soundQuality', 'backgroundNoise'],
  });
  const late = statusOf({
    all: 'SUCCESS',
    enhancements: 'NOT_APPLICABLE',
    coverSuggestion: 'SUCCESS',
  });
  expect(groupImproves(allImproves, late)).toEqual({ done: ['veskCover'], processing: [] });
});
