import { afterAll, beforeAll, expect, test } from '@jest/globals';
import fastify, { type InjectOptions } from 'fastify';
import { introTaskOf } from '../content/veskView';
import { subtitlesOf, versionsOf } from '../processing/tasks';
import { routes } from '../routes';
import { demoOrganizations, demoUsers } from '../scenarios/demoIds';
import { createServer } from '../server/createServer';
import type { StoredState } from '../store/Store';
import { signInAs } from './sessions';

/** Each may do what those before may. Content and organization are the owner's. */
const people = {
  outsider: demoUsers.noam,
  learner: demoUsers.ben,
  creator: demoUsers.jonas,
  admin: demoUsers.maximiliana,
  owner: demoUsers.ana,
};
type Person = keyof typeof people;
const order = Object.keys(people) as Person[];

interface Asked {
  /** In the place of the address's parameter. */
  id?: number;
  query?: Record<string, string>;
  body?: object;
}

const organization = demoOrganizations.quillfern;
const VESK = 301;
const PLAYLIST = 402;
const QUIZ = 411;
const vesk = { id: VESK };
const playlist = { id: PLAYLIST };
const forOrganization = { body: { organization } };

const share = () => store().vesks.get(VESK)!.vesk_preview;
const film = () => introTaskOf(store().vesks.get(VESK)!)!;
const track = () => subtitlesOf(film(), store())[0].id;

/** From whom on somebody may do it. A body that lacks something tells rights from mistakes as well. */
const calls: Record<string, [from: Person, asked?: Asked | (() => Asked)]> = {
  'POST /api/vesks/': ['creator', forOrganization],
  'PATCH /api/vesks/:id/': ['admin', vesk],
  'DELETE /api/vesks/:id/': ['admin', vesk],
  'POST /api/vesks/:id/intro/': ['admin', vesk],
  'DELETE /api/vesks/:id/intro/': ['admin', vesk],
  'POST /api/vesks/:id/question/': ['admin', vesk],
  'DELETE /api/vesks/:id/question/': ['admin', vesk],
  'POST /api/vesks/:id/summary/': ['admin', vesk],
  'DELETE /api/vesks/:id/summary/': ['admin', vesk],
  'POST /api/create_or_update_vesk/': ['admin', { body: vesk }],
  'POST /api/clone_vesk/': ['creator', { body: { vesk: VESK, organization } }],
  'POST /api/common_services/transactional/vesk/created': ['admin', { body: { veskId: VESK } }],

  'POST /api/playlists/': ['creator', forOrganization],
  'PATCH /api/playlists/:id/': ['admin', playlist],
  'DELETE /api/playlists/:id/': ['admin', playlist],
  'POST /api/playlists/:id/settings/': ['admin', { id: QUIZ }],
  'POST /api/clone_playlist/': ['creator', { body: { playlist: PLAYLIST, organization } }],
  'POST /api/clone_quiz/': ['creator', { body: { quiz: QUIZ, organization } }],
  'POST /api/common_services/transactional/playlist/created': [
    'admin',
    { body: { playlistId: PLAYLIST } },
  ],
  'POST /api/common_services/transactional/quiz/created': ['admin', { body: { quizId: QUIZ } }],

  'POST /api/s3_upload_url/': ['creator', { body: { organization, filename: 'a.mp4' } }],
  'POST /api/s3_upload_url/audio/': [
    'admin',
    () => ({ query: { task_id: film() }, body: { organization, filename: 'a.mp3' } }),
  ],
  'PATCH /api/media/:id/': [
    'admin',
    () => ({ id: versionsOf(film(), store())[0].id, body: { enabled: false } }),
  ],
  'PATCH /api/subtitles/:id/': ['admin', () => ({ id: track() })],
  'PATCH /api/subtitles/:id/patch_lines/': ['admin', () => ({ id: track(), body: { lines: [] } })],
  'POST /api/subtitles/translate/': [
    'admin',
    () => ({ query: { task_id: film(), locale: 'pt' }, body: {} }),
  ],
  // The film's id is all that it asks for.
  'POST /api/common_services/content/subtitles/define_locale': [
    'outsider',
    () => ({ body: { taskId: film() } }),
  ],

  'POST /api/common_services/content/video': [
    'creator',
    { body: { video: { orgId: organization } } },
  ],
  'PATCH /api/common_services/content/video': [
    'creator',
    () => ({
      body: { filters: { id: store().videos.find(each => each.orgId === organization)!.id } },
    }),
  ],
  'POST /api/common_services/cloud_asset': [
    'creator',
    { body: { cloudAsset: { orgId: organization } } },
  ],
  'POST /api/common_services/cloud_asset/s3/upload/create': ['creator', forOrganization],
  'POST /api/common_services/content/exported_video': [
    'creator',
    { body: { exportedVideo: { orgId: organization } } },
  ],
  'POST /api/cloud_assets_processing/resize': [
    'creator',
    () => ({
      body: { cloudAssetId: store().cloudAssets.find(each => each.orgId === organization)!.id },
    }),
  ],

  'PATCH /api/organizations/:id/': ['owner', { id: organization, body: { readable_name: 'New' } }],
  'PATCH /api/accounts/user/preferences/': [
    'learner',
    { query: { organization: String(organization) }, body: {} },
  ],
  'POST /api/distribution/share/': [
    'learner',
    () => ({ body: { vesk_share: share(), users: [people.owner], integration: 'teams' } }),
  ],
  'POST /learner/comments': ['learner', () => ({ body: { vesk: share(), text: 'Thanks' } })],
  // Of somebody else's own things.
  'PATCH /api/user_organization/:id/': [
    'owner',
    () => ({
      id: store().users.get(people.owner)!.memberships[0].user_organization_id,
      body: { opted_out: true },
    }),
  ],
  'PATCH /api/user_questionnaire/': [
    'owner',
    () => ({
      body: {
        userQuestionnaire: {
          ...store().questionnaires.find(({ user }) => user === people.owner),
        },
      },
    }),
  ],

  // These only read.
  'POST /api/feed/': ['learner', { body: { filters: { organization } } }],
  'POST /api/common_services/content/video/search': [
    'learner',
    { body: { filters: { orgId: organization } } },
  ],
  'POST /api/common_services/cloud_asset/search': [
    'learner',
    { body: { filters: { orgId: organization } } },
  ],
};

/** Signing in, one's own account and uploads, reports, what learners do: nothing that an organization has. */
const others = [
  /^\w+ \/(__dev|identity|teams)\//,
  /^POST \/learner\/(steps|sign-in|enter|join|sign-out)$/,
  /^POST \/api\/accounts\//,
  /^POST \/api\/(organizations|user_questionnaire|events|push-notifications\/register\/:os)\/$/,
  /^POST \/api\/common_services\/(crm\/track|deeplink\/join-organization|d-id\/talk|knowledge\/vesks\/index)$/,
  /^POST \/api\/(upload_\w+|media|media\/google_slides|media\/google_slides\/validate)\/$/,
  /^POST \/api\/.*complete(_multi_part_upload\/)?$/,
  /^(POST|PUT) \/(storage|cloud-assets-staging)(\/:key)?$/,
];

let server: Awaited<ReturnType<typeof createServer>>;
let state: StoredState;
const store = () => server.backend.store;

beforeAll(async () => {
  server = await createServer();
  const change = (id: number, rights: object) =>
    store().users.change(id, {
      memberships: store()
        .users.get(id)!
        .memberships.map(each =>
          each.organization === organization ? { ...each, ...rights } : each,
        ),
    });
  change(people.admin, { content_admin: true });
  change(people.owner, { content_admin: false });
  state = store().save();
});
afterAll(() => server.app.close());

test('each call that changes something has its row', async () => {
  const known: string[] = [];
  const app = fastify();
  app.addHook('onRoute', ({ method, url }) => {
    for (const each of [method].flat()) known.push(`${each} ${url}`);
  });
  for (const register of routes) register(app, server.backend);
  await app.close();
  const changing = known.filter(call => !/^(GET|HEAD|OPTIONS) /.test(call));
  expect(changing.filter(call => !calls[call] && !others.some(each => each.test(call)))).toEqual(
    [],
  );
  expect(Object.keys(calls).filter(call => !changing.includes(call))).toEqual([]);
});

test.each(Object.entries(calls).map(([call, [from, asked = {}]]) => ({ call, from, asked })))(
  '$call is for the $from',
  async ({ call, from, asked }) => {
    const [method, path] = call.split(' ');
    const isLetIn = async (person: Person) => {
      store().load(state);
      const { id, query, body } = typeof asked === 'function' ? asked() : asked;
      const token = signInAs(people[person], store());
      const { statusCode } = await server.app.inject({
        method: method as InjectOptions['method'],
        url: path.replace(':id', String(id)),
        query,
        headers: { authorization: `Bearer ${token}` },
        ...(method !== 'DELETE' && { payload: { token, ...body } }),
      });
      return ![401, 403, 404].includes(statusCode);
    };
    const letIn: Person[] = [];
    for (const person of order) if (await isLetIn(person)) letIn.push(person);
    expect(letIn).toEqual(order.slice(order.indexOf(from)));
  },
);
