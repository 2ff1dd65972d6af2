import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { tones } from '@/ui/theme/theme';

/** The quiet way round a form. */
export const TextButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touchable hitSlop={8} onPress={onPress} style={styles.button}>
    <Text style={styles.title}>{title}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  button: { alignSelf: 'center', paddingVertical: 4 },
  title: { color: tones.secondaryText, textAlign: 'center', textDecorationLine: 'underline' },
});
