import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { editorTones } from '../kit/editorTones';
import { keyNames } from './keyNames';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

const names = Object.keys(keyNames) as Array<keyof typeof keyNames>;

/** What the keyboard can do. */
export function KeysDialog({ isVisible, onClose }: Props) {
  const { t } = useTranslation();
  return (
    <DialogCard isVisible={isVisible} title={t('videoEditor.keys.title')} onClose={onClose}>
      <ScrollView style={styles.list}>
        {names.map(name => (
          <View key={name} style={styles.line}>
            <Text style={styles.meaning}>{t(`videoEditor.keys.${name}`)}</Text>
            <Text style={styles.keys}>{keyNames[name]}</Text>
          </View>
        ))}
      </ScrollView>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', maxHeight: 420, paddingHorizontal: 24, marginBottom: 20 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 32,
  },
  meaning: { flexShrink: 1, fontSize: 13 },
  keys: {
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 6,
    backgroundColor: editorTones.field,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 12,
  },
});
