import type { FastifyReply } from 'fastify';
import type { RegisterRoutes } from '../server/Backend';
import { filePart, textPart } from '../server/forms';
import { bodyOf, wholeNumber } from '../server/input';
import { bucketOf, buckets } from './buckets';
import { formOf, openAssetSlot, openSlot } from './slots';
import { storeObject } from './storeObject';

/** Far above any film of the app, which has its own limits. */
const MAX_BYTES = 1024 ** 3;

/** Uploads in one piece: a slot is asked for, then a form brings the file. */
export const slotRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;

  for (const kind of ['video', 'audio'] as const) {
    app.post(`/api/s3_upload_url/${kind === 'audio' ? 'audio/' : ''}`, async request => {
      const { organization, filename } = bodyOf(request);
      const slot = {
        organization: wholeNumber(organization, 'organization'),
        fileName: filename,
        kind,
      };
      return formOf(openSlot(request, slot, store), request);
    });
  }

  app.post('/api/common_services/cloud_asset/s3/upload/create', async request => {
    const organization = wholeNumber(bodyOf(request).organization, 'organization');
    return formOf(openAssetSlot(request, organization, store), request);
  });

  for (const bucket of buckets) {
    app.post(`/${bucket}`, async (request, reply) => {
      const upload = store.uploads.get(textPart(request, 'key'));
      const signature = textPart(request, 'x-signature');
      if (!upload || bucketOf(upload) !== bucket || upload.signature !== signature) {
        return refuse(reply, 403, 'AccessDenied', 'The form is not one of ours.');
      }
      if (request.form.at(-1)?.name !== 'file') {
        const message = 'The file has to be the last part of the form.';
        return refuse(reply, 400, 'InvalidArgument', message);
      }
      const { path, size } = filePart(request, 'file');
      if (size > MAX_BYTES) {
        return refuse(reply, 400, 'EntityTooLarge', 'The file is larger than allowed.');
      }
      await storeObject(upload.key, path, backend);
      return reply.status(204).send();
    });
  }
};

export function refuse(reply: FastifyReply, status: number, code: string, message: string) {
  const body = `<?xml version="1.0" encoding="UTF-8"?>\n<Error><Code>${code}</Code><Message>${message}</Message></Error>`;
  return reply.status(status).type('application/xml').send(body);
}
