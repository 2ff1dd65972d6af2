import type { FastifyRequest } from 'fastify';
import { blankMedia, EFileType } from '@/data/content/records/veskRecords';
import { youtubeUrlParser } from '@/shared/media/players/youtubeUrlParser';
import { signedInUser } from '../accounts/sessions';
import type { StoredMedia } from '../content/contentRecords';
import { asMediaRecord } from '../content/veskView';
import type { Backend, RegisterRoutes } from '../server/Backend';
import { filePart, textPart } from '../server/forms';
import { bodyOf, oneOf, textOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import { findSlidesFault } from './findSlidesFault';
import { keepPicture } from './keepPicture';

const EFormMedia = { image: EFileType.IMAGE, youtube: EFileType.YOUTUBE } as const;

type MediaFields = Partial<StoredMedia> & Pick<StoredMedia, 'file_type'>;

/** Pictures, YouTube clips and presentations; videos go to the object storage. */
export const mediaRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;

  app.post('/api/media/', async (request, reply) => {
    const sender = signedInUser(request, store).id;
    const type = oneOf(textPart(request, 'file_type'), EFormMedia, 'file_type');
    if (type === EFileType.YOUTUBE) {
      // The clip's address takes the place of the file.
      const media_url = textOf(textPart(request, 'file'), 'file');
      if (!/^https:\/\//i.test(media_url) || !youtubeUrlParser(media_url)) {
        throw new Refusal(400, 'This is no address of a YouTube video.');
      }
      const [start, end] = ['video_start_at', 'video_ends_at'].map(name =>
        Number(textPart(request, name) ?? Number.NaN),
      );
      const clip: MediaFields = {
        sender,
        file_type: type,
        media_url,
        video_start_at: Number.isFinite(start) ? start : null,
        video_ends_at: Number.isFinite(end) ? end : null,
        is_cc_enabled: textPart(request, 'is_cc_enabled') === 'true',
      };
      return reply.status(201).send(asMediaRecord(addMedia(clip, backend)));
    }
    const image_url = keepPicture(filePart(request, 'file'), 'media', backend.files);
    const picture = addMedia({ sender, file_type: type, image_url }, backend);
    return reply.status(201).send(asMediaRecord(picture));
  });

  app.post('/api/media/google_slides/validate/', async request => {
    signedInUser(request, store);
    refuseFaultySlides(request);
    return {};
  });

  app.post('/api/media/google_slides/', async (request, reply) => {
    const sender = signedInUser(request, store).id;
    const sent = bodyOf(request);
    refuseFaultySlides(request);
    const media = addMedia(
      {
        sender,
        file_type: EFileType.GOOGLE_SLIDES,
        media_url: textOf(sent.media_url, 'media_url'),
        original_embed: textOf(sent.original_embed, 'original_embed'),
        embed_version: textOf(sent.embed_version, 'embed_version'),
        width: Number(sent.width) || null,
        height: Number(sent.height) || null,
        delayms: Number(sent.delayms) || 0,
        start: sent.start === true,
        loop: sent.loop === true,
      },
      backend,
    );
    return reply.status(201).send({ media: asMediaRecord(media) });
  });
};

function refuseFaultySlides(request: FastifyRequest) {
  const code = findSlidesFault(textOf(bodyOf(request).media_url, 'media_url'), request);
  if (code) throw new Refusal(400, 'This presentation cannot be used.', { code });
}

export const addMedia = (fields: MediaFields, { store }: Pick<Backend, 'store'>) => {
  const id = fields.id ?? store.newId('media');
  return store.media.put(id, {
    ...blankMedia,
    ...fields,
    id,
  });
};
