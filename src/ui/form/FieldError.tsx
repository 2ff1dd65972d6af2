import { StyleSheet } from 'react-native';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';
import { Transition } from '@/ui/widgets/Transition';

/** What is wrong with a field, under it. */
export function FieldError({ id, error }: { id?: string; error: string }) {
  return (
    <Transition states={states} state={1} from={0} duration={300} style={styles.line}>
      <Text id={id} role="alert" style={styles.text}>
        {error}
      </Text>
    </Transition>
  );
}

// Longer errors make the line grow.
const states = [
  { minHeight: 0, opacity: 0 },
  { minHeight: 24, opacity: 1 },
];

const styles = StyleSheet.create({
  // Begins where the label does.
  line: { paddingHorizontal: 25 },
  text: {
    paddingTop: 6,
    color: tones.danger,
    fontSize: fontSizes.s13,
    lineHeight: fontSizes.s13 * 1.2,
  },
});
