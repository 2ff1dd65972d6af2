import { expect, test } from '@jest/globals';
import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import { findCurrentIntro, findInitialUri } from './currentIntro';

type Intro = NonNullable<CreateVeskState['introMedia']>;

const media = (file_type: string, fields: object = {}) =>
  ({ id: 1, file_type, ...fields }) as Intro;
const versions = [
  { id: 10, enhance_type: 'original', enabled: true, media_url: 'original' },
  { id: 11, enhance_type: 'speech_enhancement', enabled: false, media_url: 'clear' },
] as CreateVeskState['introEnhancements'];
const localVideo = media('video', { isVideoPathLocal: true, media_url: 'file:///new.mp4' });

const look = (introMedia: Intro | null, changes = {}, introEnhancements = versions) => {
  const state = { introMedia, introEnhancements, introEnhancementsChanges: changes };
  const intro = findCurrentIntro(state);
  return { id: intro?.id, type: intro?.file_type, uri: findInitialUri(state, intro) };
};

test('a video shows the version in use, or the one just chosen', () => {
  expect(look(media('video'))).toEqual({ id: 10, type: 'video', uri: null });
  expect(look(media('video'), { mediaId: 11 })).toEqual({ id: 11, type: 'video', uri: null });
  expect(look(null)).toMatchObject({ id: 10, type: 'video' });
  expect(look(null, {}, null)).toMatchObject({ id: undefined, uri: null });
});

test('versions of an earlier video say nothing of what has replaced it', () => {
  expect(look(media('image'))).toMatchObject({ id: 1, type: 'image' });
  expect(look(media('youtube'))).toMatchObject({ id: 1, type: 'youtube' });
});

test('slides, and a video on its way to the server, can be shown as they are', () => {
  const slides = media('google_slides', { media_url: 'https://slides.test/1' });
  expect(look(slides).uri).toBe('https://slides.test/1');
  expect(look(localVideo).uri).toBe('file:///new.mp4');
});
