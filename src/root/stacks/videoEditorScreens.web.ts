import { isWeb } from '@/platform/os';
import { lazyScreen } from '@/ui/lazy/lazyScreen';

const Nothing = () => null;

// The phone app runs in browsers too.

export const VideoEditor = isWeb
  ? lazyScreen(() => import('@/screens/video_editor/VideoEditor').then(part => part.VideoEditor))
  : Nothing;

export const ExistingVideos = isWeb
  ? lazyScreen(() =>
      import('@/screens/video_editor/drafts/ExistingVideos').then(part => part.ExistingVideos),
    )
  : Nothing;

/** The title is the same in every language. */
export const videoDraftsOptions = { headerTitle: 'Video drafts' };
