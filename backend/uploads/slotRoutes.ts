import type { FastifyReply } from 'fastify';
import type { RegisterRoutes } from '../server/Backend';
import { filePart, textPart } from '../server/forms';
import { bodyOf, wholeNumber } from '../server/input';
import { originOf } from '../server/localAddress';
import { BUCKET, openSlot } from './slots';
import { storeObject } from './storeObject';

/** Far above any film of the app, which has its own limits. */
const MAX_BYTES = 1024 ** 3;

/** Uploads in one piece: a slot is asked for, then a form brings the file. */
export const slotRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;

  for (const kind of ['video', 'audio'] as const) {
    app.post(`/api/s3_upload_url/${kind === 'audio' ? 'audio/' : ''}`, async request => {
      const { organization, filename } = bodyOf(request);
      const { key, signature, task } = openSlot(
        request,
        { organization: wholeNumber(organization, 'organization'), fileName: filename, kind },
        store,
      );
      return {
        url: `${originOf(request)}/${BUCKET}`,
        fields: { key, success_action_status: '204', 'x-signature': signature },
        task_id: task,
      };
    });
  }

  app.post(`/${BUCKET}`, async (request, reply) => {
    const upload = store.uploads.get(textPart(request, 'key'));
    if (!upload || upload.signature !== textPart(request, 'x-signature')) {
      return refuse(reply, 403, 'AccessDenied', 'The form is not one of ours.');
    }
    if (request.form.at(-1)?.name !== 'file') {
      return refuse(reply, 400, 'InvalidArgument', 'The file has to be the last part of the form.');
    }
    const { path, size } = filePart(request, 'file');
    if (size > MAX_BYTES) {
      return refuse(reply, 400, 'EntityTooLarge', 'The file is larger than allowed.');
    }
    await storeObject(upload.key, path, backend);
    return reply.status(204).send();
  });
};

export function refuse(reply: FastifyReply, status: number, code: string, message: string) {
  const body = `<?xml version="1.0" encoding="UTF-8"?>\n<Error><Code>${code}</Code><Message>${message}</Message></Error>`;
  return reply.status(status).type('application/xml').send(body);
}
