import type { LucideIcon } from 'lucide-react-native';
import Clapperboard from 'lucide-react-native/icons/clapperboard';
import ImageIcon from 'lucide-react-native/icons/image';
import Shapes from 'lucide-react-native/icons/shapes';
import Type from 'lucide-react-native/icons/type';
import type { ComponentType } from 'react';
import { MediaPanel } from './media/MediaPanel';
import { PhotosPanel } from './photos/PhotosPanel';
import { ShapesPanel } from './shapes/ShapesPanel';
import { TextPanel } from './text/TextPanel';

interface EditorPanel {
  id: string;
  /** Key of its name. */
  title: string;
  icon: LucideIcon;
  Panel: ComponentType;
}

/** What can be put into a film, in the order of the icons. */
export const editorPanels: readonly EditorPanel[] = [
  { id: 'media', title: 'videoEditor.panels.media', icon: Clapperboard, Panel: MediaPanel },
  { id: 'photos', title: 'videoEditor.panels.photos', icon: ImageIcon, Panel: PhotosPanel },
  { id: 'text', title: 'videoEditor.panels.text', icon: Type, Panel: TextPanel },
  { id: 'shapes', title: 'videoEditor.panels.shapes', icon: Shapes, Panel: ShapesPanel },
];
