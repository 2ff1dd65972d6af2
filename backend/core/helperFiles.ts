import { EAction, type HelperItem, type HelpersConfig } from '@/core/activity/appActivityRecords';
import { helperPictureAddress } from '../drawings/drawingRoutes';
import type { helperPictures } from '../drawings/helperPictures';
import { clipAddress } from '../media/clips';
import type { clips } from '../media/clips';
import { filmAddress } from '../media/films';
import { templateVesks } from '../scenarios/demoIds';

type Picture = keyof typeof helperPictures;
type Clip = keyof typeof clips;

const video = (name: Picture, videoUrl: string): HelperItem => ({
  label: `helpers.items.${name}`,
  image: helperPictureAddress(name),
  data: { action: EAction.video, videoUrl },
});

const template = (name: Picture, clip: Clip, veskId: number): HelperItem => ({
  label: `helpers.items.${name}`,
  image: helperPictureAddress(name),
  data: { action: EAction.template, videoUrl: clipAddress(clip), veskId },
});

const templates: HelpersConfig['sections'][number] = {
  id: 'templates',
  title: 'helpers.sections.templates',
  items: [
    template('welcome', 'tour', templateVesks.welcome),
    template('safety', 'statistics', templateVesks.safety),
    template('howTo', 'explore', templateVesks.howTo),
    template('answer', 'tourWide', templateVesks.answer),
    template('novelty', 'tour', templateVesks.novelty),
  ],
};

/** Beside the step where the intro is recorded. */
export const introHelpers: HelpersConfig = {
  isActive: true,
  title: 'helpers.veskIntro.title',
  sections: [
    templates,
    {
      id: 'filming',
      title: 'helpers.sections.filming',
      items: [
        video('light', clipAddress('explore')),
        video('sound', clipAddress('tour')),
        video('framing', clipAddress('statistics')),
        video('steady', clipAddress('tourWide')),
        video('background', clipAddress('explore')),
      ],
    },
  ],
};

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
