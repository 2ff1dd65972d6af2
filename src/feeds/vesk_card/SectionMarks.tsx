import CirclePlay from 'lucide-react-native/icons/circle-play';
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import NotebookText from 'lucide-react-native/icons/notebook-text';
import { StyleSheet, View } from 'react-native';
import { ESectionType, type VeskSection } from '@/content/records/veskRecords';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

const marks = [
  { type: ESectionType.INTRO, Icon: CirclePlay },
  { type: ESectionType.QUESTION, Icon: MessageCircleQuestionMark },
  { type: ESectionType.SUMMARY, Icon: NotebookText },
];

interface Props {
  sections: readonly Pick<VeskSection, 'type'>[] | undefined;
  /** On a picture the marks are white on a dark ground. */
  onPicture: boolean;
}

/** What the vesk consists of. */
export function SectionMarks({ sections = [], onPicture }: Props) {
  const shown = marks.filter(({ type }) => sections.some(section => section.type === type));
  if (!shown.length) return null;
  return (
    <View style={[styles.marks, onPicture && styles.onPicture]}>
      {shown.map(({ type, Icon }) => (
        <Icon key={type} color={onPicture ? colors.white : colors.black} size={calcWidth(18)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  marks: {
    position: 'absolute',
    bottom: calcHeight(8),
    start: 8,
    flexDirection: 'row',
    gap: 6,
    padding: 5,
    borderRadius: 14,
  },
  onPicture: { backgroundColor: colors.transparentBlack2 },
});
