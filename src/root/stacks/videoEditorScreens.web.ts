import { isWeb } from '@/platform/os';
import { ExistingVideos as Drafts } from '@/screens/video_editor/drafts/ExistingVideos';
import { VideoEditor as Editor } from '@/screens/video_editor/VideoEditor';

const Nothing = () => null;

// The phone app runs in browsers too.
export const VideoEditor = isWeb ? Editor : Nothing;
export const ExistingVideos = isWeb ? Drafts : Nothing;
