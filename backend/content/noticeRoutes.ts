import type { FastifyRequest } from 'fastify';
import { signedInUser } from '../accounts/sessions';
import type { Backend, RegisterRoutes } from '../server/Backend';
import { bodyOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import { findEditable } from './access';

const kinds = [
  { kind: 'vesk', key: 'veskId' },
  { kind: 'playlist', key: 'playlistId' },
  { kind: 'quiz', key: 'quizId' },
] as const;

/** Mails and the search index that follow from content. */
export const noticeRoutes: RegisterRoutes = (app, backend) => {
  for (const { kind, key } of kinds) {
    app.post(`/api/common_services/transactional/${kind}/created`, async request => {
      const id = wholeNumber(bodyOf(request)[key], key);
      sendNotice(kind, id, request, backend);
      return {};
    });
  }

  app.post('/api/common_services/knowledge/vesks/index', async request => {
    signedInUser(request, backend.store);
    const { veskIds } = bodyOf(request);
    if (!Array.isArray(veskIds)) throw new Refusal(400, '"veskIds" has to be a list.');
    for (const id of veskIds) wholeNumber(id, 'veskIds');
    return {};
  });
};

/** The app asks each time its last screen shows: the creator is told once. */
function sendNotice(
  kind: (typeof kinds)[number]['kind'],
  id: number,
  request: FastifyRequest,
  { store, outbox }: Backend,
) {
  const collection = kind === 'vesk' ? 'vesk' : 'playlist';
  const { user, record } = findEditable(collection, id, request, store);
  if (record.isNoticeSent) return;
  if (collection === 'vesk') store.vesks.change(id, { isNoticeSent: true });
  else store.playlists.change(id, { isNoticeSent: true });
  if (!user.email) return;
  const name = record.subject || `your new ${kind}`;
  outbox.send({
    to: user.email,
    kind: 'mail',
    subject: `"${name}" is ready to share`,
    text: `Hello ${user.first_name}, you have made the ${kind} "${name}". Share it with your team from the app.`,
  });
}
