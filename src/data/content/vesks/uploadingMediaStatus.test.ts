import { expect, test } from '@jest/globals';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { getVeskUploadingMediaStatus } from './uploadingMediaStatus';
import { getVeskId, getVeskShareId } from './veskIds';

const vesk = (original: string, enhanced: string, subtitles?: string) =>
  ({
    vesk_sections: [{ type: 'intro', task_id: 'task' }],
    extend: {
      enhancements: [
        { enhance_type: 'original', upload_status: original },
        { enhance_type: 'speech_enhancement', upload_status: enhanced },
      ],
      subtitles: subtitles ? [{ upload_status: subtitles }] : [],
    },
  }) as VeskRecord;

test.each([
  ['in_progress', 'in_progress', undefined, 'PROCESSING'],
  ['done', 'in_progress', undefined, 'PARTIAL_SUCCESS'],
  ['done', 'done', undefined, 'PARTIAL_SUCCESS'],
  ['failed', 'in_progress', 'done', 'ERROR'],
  ['done', 'done', 'done', 'INACTIVE', 'SUCCESS'],
  ['done', 'failed', 'not_applicable', 'NOT_APPLICABLE'],
  ['done', 'failed', 'done', 'INACTIVE', 'SUCCESS'],
  ['done', 'unheard of', 'failed', 'INACTIVE'],
])(
  'original %s, speech %s, subtitles %s: %s',
  (original, enhanced, subtitles, status, awaited = status) => {
    const record = vesk(original, enhanced, subtitles);
    expect(getVeskUploadingMediaStatus(record)).toBe(status);
    expect(getVeskUploadingMediaStatus(record, true)).toBe(awaited);
  },
);

test('without a task or its versions nothing is processed', () => {
  expect(getVeskUploadingMediaStatus(null)).toBe('INACTIVE');
  expect(getVeskUploadingMediaStatus({ ...vesk('done', 'done'), extend: undefined })).toBe(
    'INACTIVE',
  );
});

test.each([
  [{ id: 7, vesk_preview: 700 }, 700, 7],
  [{ id: 7 }, 7, 7],
  [{ id: 7, vesk_preview: null }, null, 7],
  [{ id: 40, vesk: 7 }, 40, 7],
  [null, null, null],
])('%j is shared as %s and opened as %s', (item, shareId, veskId) => {
  expect([getVeskShareId(item), getVeskId(item)]).toEqual([shareId, veskId]);
});
