import { drawHelperPlaceholder } from '../drawings/helperPlaceholder';
import { drawOptionIcon, optionIcons } from '../drawings/optionIcons';
import { preloader } from '../drawings/preloader';
import { EXPLORE_PLAYLIST, templateVesks } from '../scenarios/demoIds';
import type { RegisterRoutes } from '../server/Backend';
import { appConfig } from './appConfig';
import { createdHelpers, introHelpers } from './helperFiles';
import { speedTestImage } from './speedTestImage';
import { onboardingQuestionnaire } from './onboardingQuestionnaire';
import { readTranslations } from './translations';

/** The languages that subtitles can be translated into: all those that have a name. */
const readLocales = () =>
  Object.keys(readTranslations().en.translation.locales as object).map(locale => ({ locale }));

/** Whoever puts these files on another server has to know which there are. */
export const staticPaths = new Set<string>();

/** Settings, texts and pictures that change without a release of the app. */
export const staticFileRoutes: RegisterRoutes = (app, { store }) => {
  const file = (name: string, read: () => unknown, type = 'application/json; charset=utf-8') => {
    const path = `/staticfiles/vesks-ui${name}`;
    staticPaths.add(path);
    app.get(path, async (_request, reply) =>
      reply.type(type).header('cache-control', 'no-cache').send(read()),
    );
  };

  // Without the list, nobody asks for it.
  const exploreVesks = () =>
    store.playlists.get(EXPLORE_PLAYLIST) ? appConfig.exploreVesks : { playlistId: '' };
  file('/config.json', () => ({ ...appConfig, exploreVesks: exploreVesks() }));
  file('/translations/staging.json', readTranslations);
  file('/translations/prod.json', readTranslations);
  file('/configs/content-locales.json', () => ({ locales: readLocales() }));
  const hasTemplates = () => store.vesks.get(templateVesks.welcome) !== undefined;
  file('/configs/vesk-intro-helpers.json', () => introHelpers(hasTemplates()));
  file('/configs/vesk-created-helpers.json', () => createdHelpers);
  file('/questionnaires/onboarding.json', () => onboardingQuestionnaire);
  for (const look of ['plain', 'selected'] as const) {
    for (const tag of optionIcons) {
      const path = `/questionnaires/icons/${look}/${tag}.svg`;
      file(path, () => drawOptionIcon(tag, look), 'image/svg+xml');
    }
  }
  file('/speed-test.jpg', () => speedTestImage, 'image/jpeg');
  file('/feed_preloader.svg', () => preloader, 'image/svg+xml');
  for (const number of [1, 2, 3, 4, 5, 6, 7]) {
    const path = `/vesk-cover-images/helpers-placeholder-${number}.png`;
    file(path, () => drawHelperPlaceholder(number), 'image/svg+xml');
  }
};
