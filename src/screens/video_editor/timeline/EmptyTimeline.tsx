import Film from 'lucide-react-native/icons/film';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { editorTones } from '../kit/editorTones';

export function EmptyTimeline() {
  const { t } = useTranslation();
  return (
    <View style={styles.whole}>
      <Film size={20} color={editorTones.quietText} strokeWidth={1.8} />
      <Text style={styles.text}>{t('videoEditor.empty')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: {
    position: 'absolute',
    top: 40,
    bottom: 14,
    // Beside the layers' heads, which stay on the left in every language.
    left: 60,
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: editorTones.edge,
    borderRadius: 12,
    backgroundColor: editorTones.ground,
    pointerEvents: 'none',
  },
  text: { color: editorTones.quietText, fontFamily: fontFamilies.GilroyMedium, fontSize: 14 },
});
