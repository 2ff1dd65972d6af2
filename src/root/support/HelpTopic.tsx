import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  title: string;
  text: string;
  isOpen: boolean;
  onPress: () => void;
}

/** A question that opens to its answer. */
export function HelpTopic({ title, text, isOpen, onPress }: Props) {
  return (
    <View style={styles.topic}>
      <Touchable aria-expanded={isOpen} onPress={onPress} style={styles.question}>
        <Text style={styles.title}>{title}</Text>
        <View style={isOpen && styles.turned}>
          <ChevronDown color={colors.primaryBlue} size={18} />
        </View>
      </Touchable>
      {isOpen && <Text style={styles.text}>{text}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  topic: { borderBottomWidth: 1, borderBottomColor: colors.lightGray1 },
  question: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, borderRadius: 8 },
  turned: { transform: [{ rotate: '180deg' }] },
  title: { flex: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s16 },
  text: {
    paddingBottom: 18,
    color: colors.gray19,
    fontSize: fontSizes.s14,
    lineHeight: 1.5 * fontSizes.s14,
  },
});
