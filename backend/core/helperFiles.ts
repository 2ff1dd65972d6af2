import { EAction, type HelperItem, type HelpersConfig } from '@/core/activity/appActivityRecords';
import { templates } from '../demo/exploreVesks';
import { storyAddress } from '../demo/stories/storyRoutes';
import { helperPictureAddress } from '../drawings/drawingRoutes';
import type { helperPictures } from '../drawings/helperPictures';
import { filmAddress } from '../media/films';
import { templateVesks } from '../scenarios/demoIds';

type Picture = keyof typeof helperPictures;

const video = (name: Picture, videoUrl: string): HelperItem => ({
  label: `helpers.items.${name}`,
  image: helperPictureAddress(name),
  data: { action: EAction.video, videoUrl },
});

/** Shows the template's own story. */
const template = (name: keyof typeof templateVesks): HelperItem => {
  const { subject, cover, intro } = templates.find(({ id }) => id === templateVesks[name])!;
  const videoUrl = storyAddress({ clip: intro.clip, cover, title: subject });
  return {
    label: `helpers.items.${name}`,
    image: helperPictureAddress(name),
    data: { action: EAction.template, videoUrl, veskId: templateVesks[name] },
  };
};

const templateSection: HelpersConfig['sections'][number] = {
  id: 'templates',
  title: 'helpers.sections.templates',
  items: [
    template('welcome'),
    template('safety'),
    template('howTo'),
    template('answer'),
    template('novelty'),
  ],
};

/** Beside the step where the intro is recorded. */
export const introHelpers = (hasTemplates: boolean): HelpersConfig => ({
  isActive: true,
  title: 'helpers.veskIntro.title',
  sections: [
    ...(hasTemplates ? [templateSection] : []),
    {
      id: 'filming',
      title: 'helpers.sections.filming',
      items: [
        video('light', filmAddress('light')),
        video('sound', filmAddress('sound')),
        video('framing', filmAddress('framing')),
        video('steady', filmAddress('steady')),
        video('background', filmAddress('background')),
      ],
    },
  ],
});

/** Beside the finished vesk. */
export const createdHelpers: HelpersConfig = {
  isActive: true,
  title: 'helpers.veskCreated.title',
  sections: [
    {
      id: 'sharing',
      title: 'helpers.sections.sharing',
      items: [
        video('share', filmAddress('share')),
        video('followUp', filmAddress('statistics')),
        video('playlist', filmAddress('playlist')),
        video('quiz', filmAddress('quiz')),
        video('ideas', filmAddress('explore')),
      ],
    },
  ],
};
