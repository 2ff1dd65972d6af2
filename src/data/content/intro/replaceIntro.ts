import type { VeskSection } from '@/data/content/records/veskRecords';
import { tellOverwritten } from '@/data/content/saving/tellOverwritten';
import { editVeskIntro, fetchVesk, type IntroSectionBody } from '@/data/content/vesks/veskApi';
import { nameOfIntro } from './nameOfIntro';

/**
 * `introBefore` is what its maker saw there, if that is known: another one, set elsewhere since, doesn't go
 * unnoticed.
 */
export async function replaceIntro(
  veskId: number,
  intro: IntroSectionBody,
  introBefore?: string,
): Promise<VeskSection> {
  // Side by side: at worst the look comes too late and tells nothing.
  const [{ data: stored }, { data: section }] = await Promise.all([
    fetchVesk(veskId),
    editVeskIntro(veskId, intro),
  ]);
  const known = [introBefore, String('media' in intro ? intro.media.id : intro.task_id)];
  if (introBefore !== undefined && !known.includes(nameOfIntro(stored))) {
    tellOverwritten(stored.subject, ['story']);
  }
  return section;
}
