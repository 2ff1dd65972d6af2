import type { FastifyRequest } from 'fastify';
import { findSignedInUser, userOfPage } from '../accounts/sessions';
import { keepPicture } from '../media/keepPicture';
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
  // A web app that is signed in by cookie alone sends neither a bearer nor its own headers here.
  const sender = findSignedInUser(request, store) ?? userOfPage(request, store);
  if (!sender) throw new Refusal(401, 'Sign in first.');
  const image = keepPicture(filePart(request, 'image'), 'images', files);
  const id = store.newId('images');
  store.images.put(id, { id, image, sender: sender.id });
  return { id, image };
}
