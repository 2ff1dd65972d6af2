import Plus from 'lucide-react-native/icons/plus';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii } from '@/ui/theme/theme';
import { useEditorStore } from '../../edits/editorStore';
import { editorTones } from '../../kit/editorTones';
import { addFiles } from '../../uploads/addFiles';
import { UsedMedia } from './UsedMedia';

export function MediaPanel() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const input = useRef<HTMLInputElement>(null);
  return (
    <ScrollView contentContainerStyle={styles.panel}>
      <Touchable onPress={() => input.current?.click()} testID="add-files" style={styles.button}>
        <Plus size={18} color={colors.white} strokeWidth={2.2} />
        <Text style={styles.label}>{t('videoEditor.files.add')}</Text>
      </Touchable>
      <input
        ref={input}
        multiple
        type="file"
        accept="video/*,image/*,audio/*"
        tabIndex={-1}
        data-testid="editor-files"
        style={{ display: 'none' }}
        onChange={({ currentTarget }) => {
          void addFiles(store, [...(currentTarget.files ?? [])]);
          // So that the same file can be chosen again.
          currentTarget.value = '';
        }}
      />
      <Text style={styles.hint}>{t('videoEditor.files.hint')}</Text>
      <View style={styles.used}>
        <UsedMedia />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 16, paddingBottom: 16 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 42,
    borderRadius: radii.pill,
    backgroundColor: colors.primaryBlue,
  },
  label: { color: colors.white, fontFamily: fontFamilies.GilroyMedium, fontSize: 14 },
  hint: {
    marginTop: 10,
    color: editorTones.quietText,
    fontSize: 12,
    lineHeight: 17,
    textAlign: 'center',
  },
  used: { marginTop: 20 },
});
