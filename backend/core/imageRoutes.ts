import { extname } from 'node:path';
import type { FastifyRequest } from 'fastify';
import { findSignedInUser } from '../accounts/sessions';
import type { Backend, RegisterRoutes } from '../server/Backend';
import { filePart } from '../server/forms';
import { Refusal } from '../server/Refusal';

const uploads = ['upload_cover', 'upload_user_profile_image', 'upload_quiz_background'];

/** Pictures by address; their ids become covers, profile pictures and backgrounds. */
export const imageRoutes: RegisterRoutes = (app, backend) => {
  for (const name of uploads) {
    app.post(`/api/${name}/`, async request => keepImage(request, backend));
  }
};

function keepImage(request: FastifyRequest, { store, files }: Backend) {
  // A web app that is signed in by cookie alone has no bearer to send, but a wrong one is refused.
  if (request.headers.authorization && !findSignedInUser(request, store)) {
    throw new Refusal(401, 'Sign in first.');
  }
  const { path, filename, type } = filePart(request, 'image');
  if (!type?.startsWith('image/')) throw new Refusal(400, 'Only pictures can be uploaded here.');
  const id = store.newId('images');
  const extension = /^\.\w{1,5}$/.exec(extname(filename))?.[0] ?? '.png';
  const image = files.keep(path, `images/${id}${extension.toLowerCase()}`);
  return store.images.put(id, { id, image });
}
