import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { BackButton } from '@/ui/headers/BackButton';
import { Text } from '@/ui/text/Text';
import { editorTones } from '../kit/editorTones';

interface Props {
  text: string;
  isLoading?: boolean;
  action?: string;
  onPress?: () => void;
}

/** Stands in for the editor while there is no film to show. */
export const EditorNotice = ({ text, isLoading = false, action, onPress }: Props) => (
  <View style={styles.whole}>
    <View style={styles.back}>
      <BackButton />
    </View>
    {isLoading && <ActivityIndicator color={editorTones.accent} size="large" />}
    <Text role="status" style={styles.text}>
      {text}
    </Text>
    {action !== undefined && <GenericButton content={action} onPress={onPress} />}
  </View>
);

const styles = StyleSheet.create({
  whole: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 24,
    backgroundColor: editorTones.ground,
  },
  back: { position: 'absolute', top: 16, start: 16 },
  text: { color: editorTones.quietText, fontSize: 15, textAlign: 'center' },
});
