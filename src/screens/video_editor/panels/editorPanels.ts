import type { LucideIcon } from 'lucide-react-native';
import Clapperboard from 'lucide-react-native/icons/clapperboard';
import ImageIcon from 'lucide-react-native/icons/image';
import Shapes from 'lucide-react-native/icons/shapes';
import Type from 'lucide-react-native/icons/type';
import Music from 'lucide-react-native/icons/music';
import Speech from 'lucide-react-native/icons/speech';
import Video from 'lucide-react-native/icons/video';
import type { ComponentType } from 'react';
import { AvatarPanel } from './avatar/AvatarPanel';
import { MediaPanel } from './media/MediaPanel';
import { PhotosPanel } from './photos/PhotosPanel';
import { RecordPanel } from './record/Recorder';
import { ShapesPanel } from './shapes/ShapesPanel';
import { SoundPanel } from './sound/SoundPanel';
import { TextPanel } from './text/TextPanel';
import type { TextKey } from '@/core/texts/textKey';

export interface EditorPanel {
  id: string;
  /** Key of its name. */
  title: TextKey;
  icon: LucideIcon;
  Panel: ComponentType;
}

/** What can be put into a film, in the order of the icons. */
export const editorPanels: readonly EditorPanel[] = [
  { id: 'media', title: 'videoEditor.panels.media', icon: Clapperboard, Panel: MediaPanel },
  { id: 'photos', title: 'videoEditor.panels.photos', icon: ImageIcon, Panel: PhotosPanel },
  { id: 'text', title: 'videoEditor.panels.text', icon: Type, Panel: TextPanel },
  { id: 'shapes', title: 'videoEditor.panels.shapes', icon: Shapes, Panel: ShapesPanel },
  { id: 'sound', title: 'videoEditor.panels.sound', icon: Music, Panel: SoundPanel },
  { id: 'record', title: 'videoEditor.panels.record', icon: Video, Panel: RecordPanel },
  { id: 'avatar', title: 'videoEditor.panels.avatar', icon: Speech, Panel: AvatarPanel },
];
