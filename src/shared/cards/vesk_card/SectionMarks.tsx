import CirclePlay from 'lucide-react-native/icons/circle-play';
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import NotebookText from 'lucide-react-native/icons/notebook-text';
import { ESectionType, type VeskSection } from '@/data/content/records/veskRecords';
import { CoverMarks } from '../card/CoverMarks';

const marks = [
  { type: ESectionType.INTRO, Icon: CirclePlay },
  { type: ESectionType.QUESTION, Icon: MessageCircleQuestionMark },
  { type: ESectionType.SUMMARY, Icon: NotebookText },
];

interface Props {
  sections: readonly Pick<VeskSection, 'type'>[] | undefined;
  onPicture: boolean;
}

/** What the vesk consists of. */
export function SectionMarks({ sections = [], onPicture }: Props) {
  const shown = marks.filter(({ type }) => sections.some(section => section.type === type));
  return <CoverMarks icons={shown.map(({ Icon }) => Icon)} onPicture={onPicture} />;
}
