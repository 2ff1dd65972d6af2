import { GoogleSlides } from '@/screens/intro/google_slides/GoogleSlides';
import { type Screens, withoutHeader } from './ScreenStack';
import { ExistingVideos, VideoEditor } from './videoEditorScreens';

/** What the intro's step opens, in both stacks of a vesk. */
export const mediaScreens = {
  VeskGoogleSlides: [GoogleSlides, withoutHeader],
  // The title is the same in every language.
  ExistingVideos: [ExistingVideos, { headerTitle: 'Video drafts' }],
  VeskVideoEditor: [VideoEditor, withoutHeader],
} satisfies Screens;
