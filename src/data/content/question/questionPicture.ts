import { call, type SagaGenerator } from 'typed-redux-saga';
import { EFileType, type MediaRecord } from '@/data/content/records/veskRecords';
import { arrivedPicture, uploadPicture } from '@/data/uploads/media_files/uploadPicture';
import { generateFrontendId } from './frontendIds';
import type { VeskQuestionState } from './veskQuestionState';

/** A picture of the device, in the place of the record that the server will make of it. */
export const chosenPicture = (address: string) =>
  ({ id: generateFrontendId(), file_type: EFileType.IMAGE, image_url: address }) as MediaRecord;

/** A question goes to the server with its picture, or not at all. */
export function* withStoredPicture(question: VeskQuestionState): SagaGenerator<VeskQuestionState> {
  const { media } = question;
  if (!media?.image_url || media.id > 0) return question;
  return { ...question, media: yield* call(uploadPicture, media.image_url) };
}

/** For `JSON.stringify`: a later start gets the server's picture, as the device may have dropped its own. */
export const withArrivedPictures = (field: string, value: unknown) =>
  (field === 'media' && arrivedPicture((value as MediaRecord | null)?.image_url ?? '')) || value;
