import type { FastifyRequest } from 'fastify';
import { membershipOf, requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import { PUBLIC_ORGANIZATION } from '../content/access';
import { filmAddress } from '../media/films';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, idOf, queryOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import { carryOutDueSteps } from './dueSteps';
import { readPlan } from './processingPlan';
import { NEXT_PLAN, requireTask, requireTaskEditor, versionsOf } from './tasks';

/** Videos that belong to the app's own help. */
const explainers = new Map([
  ['help-google-slides', filmAddress('slides')],
  ['help-powerpoint', filmAddress('slides')],
]);

/** What becomes of uploaded videos. */
export const processingRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;

  app.addHook('preHandler', async () => carryOutDueSteps(backend));

  app.put('/__dev/processing', async request =>
    store.processingPlans.put(NEXT_PLAN, readPlan(bodyOf(request))),
  );

  /** The task named in the query; one that is not known yet has nothing. */
  const askedTask = (request: FastifyRequest) => {
    const user = signedInUser(request, store);
    const task = store.tasks.get(queryOf(request).task_id);
    if (task) requireMember(user, task.organization);
    return task;
  };

  app.get('/api/media/', async request => {
    const task = askedTask(request);
    return task ? versionsOf(task.id, store) : [];
  });

  app.patch('/api/media/:id/', async request => {
    const chosen = store.media.get(idOf(request));
    if (!chosen?.task_id) throw new Refusal(404, 'There is no such version of a video.');
    requireTaskEditor(request, chosen.task_id, store);
    const { approved = chosen.approved, enabled = chosen.enabled } = bodyOf(request);
    for (const version of versionsOf(chosen.task_id, store)) {
      const isChosen = version.id === chosen.id;
      if (isChosen) {
        store.media.change(chosen.id, { approved: approved === true, enabled: enabled === true });
      } else if (enabled) {
        store.media.change(version.id, { enabled: false });
      }
    }
    return store.media.get(chosen.id);
  });

  app.get('/api/task_result/', async request => {
    const { id } = askedTask(request) ?? requireTask(queryOf(request).task_id, store);
    const version = versionsOf(id, store).find(({ enabled }) => enabled);
    return { media: version ? { id: version.id } : null };
  });

  app.get('/api/media/video_links/', async request => {
    const user = signedInUser(request, store);
    const { videoId } = queryOf(request);
    const explainer = explainers.get(videoId);
    if (explainer) return [{ width: 540, quality: 'sd', rendition: '540p', link: explainer }];
    const video = store.media.find(({ media_url }) => media_url === videoId);
    const organization = video?.task_id && store.tasks.get(video.task_id)?.organization;
    const isTheirs =
      organization &&
      (organization === PUBLIC_ORGANIZATION || membershipOf(user, organization) !== undefined);
    if (!video?.s3_video_url || !isTheirs) return { error: 'This video does not exist.' };
    const { width, height, s3_video_url: link } = video;
    const lines = Math.min(width ?? 0, height ?? 0);
    return [
      { width: width ?? 0, quality: lines < 720 ? 'sd' : 'hd', rendition: `${lines}p`, link },
    ];
  });

  app.get('/api/suggestions/summary/', async request => {
    return askedTask(request)?.suggestions?.summary ?? [];
  });

  app.get('/api/suggestions/question/', async request => {
    return askedTask(request)?.suggestions?.question ?? {};
  });
};
