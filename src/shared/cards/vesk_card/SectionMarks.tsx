import type { LucideIcon } from 'lucide-react-native';
import CirclePlay from 'lucide-react-native/icons/circle-play';
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import NotebookText from 'lucide-react-native/icons/notebook-text';
import { type VeskPart, veskParts, type VeskSection } from '@/data/content/records/veskRecords';
import { CoverMarks } from '../card/CoverMarks';

const marks: Record<VeskPart, LucideIcon> = {
  intro: CirclePlay,
  question: MessageCircleQuestionMark,
  summary: NotebookText,
};

interface Props {
  sections: readonly Pick<VeskSection, 'type'>[] | undefined;
  onPicture: boolean;
}

/** What the vesk consists of. */
export function SectionMarks({ sections = [], onPicture }: Props) {
  const shown = veskParts.filter(type => sections.some(section => section.type === type));
  return <CoverMarks icons={shown.map(type => marks[type])} onPicture={onPicture} />;
}
