import type { FastifyRequest } from 'fastify';
import type { StoredUser } from '../accounts/accountRecords';
import { fullName } from '../accounts/userView';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, wholeNumber } from '../server/input';
import { copyTask } from '../processing/copyTask';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import { findReadable } from './access';
import { noCounts } from './counters';
import type { StoredPlaylist, StoredVesk } from './contentRecords';
import { newPlaylist, noListCounts } from './newPlaylist';
import { newVesk } from './newVesk';
import { nameOf } from './veskFields';

interface Target {
  organization: number;
  owner: Readonly<StoredUser>;
}

/** Copies are the user's own and start without learners. */
export const copyRoutes: RegisterRoutes = (app, { store }) => {
  app.post('/api/clone_vesk/', async request => {
    const { vesk: id, cloned_vesk_name: name } = bodyOf(request);
    const { user, record } = findReadable('vesk', wholeNumber(id, 'vesk'), request, store);
    const copy = copyVesk(record, targetOf(request, user), store);
    const subject = name === undefined ? record.subject : nameOf(name);
    store.vesks.put(copy.id, { ...copy, subject });
    return { clone_id: copy.id };
  });

  for (const kind of ['playlist', 'quiz'] as const) {
    app.post(`/api/clone_${kind}/`, async request => {
      const id = wholeNumber(bodyOf(request)[kind], kind);
      const { user, record } = findReadable('playlist', id, request, store);
      if (record.is_quiz !== (kind === 'quiz')) throw new Refusal(400, `${id} is no ${kind}.`);
      return { clone_id: copyPlaylist(record, targetOf(request, user), store) };
    });
  }
};

function targetOf(request: FastifyRequest, user: Readonly<StoredUser>): Target {
  const { organization, owner } = bodyOf(request);
  if (owner !== undefined && owner !== user.id) {
    throw new Refusal(403, 'A copy belongs to the user who makes it.');
  }
  return { organization: wholeNumber(organization, 'organization'), owner: user };
}

function copyVesk(vesk: Readonly<StoredVesk>, { organization, owner }: Target, store: Store) {
  const blank = newVesk(organization, owner, store);
  const isSameOrganization = organization === vesk.organization;
  return {
    ...vesk,
    id: blank.id,
    vesk_preview: blank.vesk_preview,
    created_at: blank.created_at,
    organization,
    owner: owner.id,
    owner_name: fullName(owner),
    sharing_mode: isSameOrganization ? vesk.sharing_mode : blank.sharing_mode,
    branding: isSameOrganization ? vesk.branding : blank.branding,
    vesk_sections: vesk.vesk_sections.map(section => ({
      ...section,
      task_id:
        section.task_id && copyTask(section.task_id, { organization, creator: owner.id }, store),
      questions: section.questions.map(question => {
        const choices = question.choices.map(choice => ({ ...choice, id: store.newId('choices') }));
        const correct = question.choices.findIndex(({ id }) => id === question.correct_choice_id);
        return {
          ...question,
          id: store.newId('questions'),
          choices,
          correct_choice_id: choices[correct]?.id ?? null,
        };
      }),
      summary_cards: section.summary_cards.map(card => ({
        ...card,
        id: store.newId('summaryCards'),
      })),
    })),
    ...noCounts,
    isHidden: false,
    isNoticeSent: false,
  } satisfies StoredVesk;
}

/** A quiz owns its vesks; those of a playlist are copied only into another organization. */
function copyPlaylist(playlist: Readonly<StoredPlaylist>, target: Target, store: Store) {
  const blank = newPlaylist(target.organization, target.owner, store);
  const withVesks = playlist.is_quiz || target.organization !== playlist.organization;
  const vesk_shares = playlist.vesk_shares.map(share => {
    const vesk = store.vesks.get(share.vesk);
    if (!vesk || !withVesks) return { ...share, id: store.newId('shares') };
    const copy = { ...copyVesk(vesk, target, store), isHidden: playlist.is_quiz };
    store.vesks.put(copy.id, copy);
    return { ...share, id: store.newId('shares'), vesk: copy.id };
  });
  const { id, created_at, organization, creator, creator_name } = blank;
  store.playlists.put(id, {
    ...playlist,
    id,
    created_at,
    organization,
    creator,
    creator_name,
    vesk_shares,
    sharing_mode:
      organization === playlist.organization ? playlist.sharing_mode : blank.sharing_mode,
    ...noListCounts,
    isNoticeSent: false,
  });
  return id;
}
