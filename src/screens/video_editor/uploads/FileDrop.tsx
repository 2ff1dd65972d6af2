import { useIsFocused } from '@react-navigation/native';
import Upload from 'lucide-react-native/icons/upload';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useEditorStore } from '../edits/editorStore';
import { editorTones } from '../kit/editorTones';
import { addFiles } from './addFiles';

const hasFiles = ({ dataTransfer }: DragEvent) => dataTransfer?.types.includes('Files') === true;

/** Takes files that are dropped anywhere on the editor. */
export function FileDrop() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const isFocused = useIsFocused();
  const [isOver, setIsOver] = useState(false);
  const drop = useEffectEvent((event: DragEvent) => {
    setIsOver(false);
    // The timeline takes those that fall on one of its places.
    if (event.defaultPrevented || !hasFiles(event)) return;
    event.preventDefault();
    void addFiles(store, [...event.dataTransfer!.files]);
  });

  useEffect(() => {
    if (!isFocused) return undefined;
    const controller = new AbortController();
    const { signal } = controller;
    const over = (event: DragEvent) => {
      if (!hasFiles(event)) return;
      // Without this the browser would open the file in place of the app.
      event.preventDefault();
      setIsOver(true);
    };
    const leave = (event: DragEvent) => {
      if (event.relatedTarget === null) setIsOver(false);
    };
    window.addEventListener('dragover', over, { signal });
    window.addEventListener('dragleave', leave, { signal });
    window.addEventListener('drop', event => drop(event), { signal });
    return () => controller.abort();
  }, [isFocused]);

  if (!isOver) return null;
  return (
    <View style={styles.whole}>
      <View style={styles.card}>
        <Upload size={32} color={editorTones.accent} strokeWidth={1.8} />
        <Text style={styles.text}>{t('videoEditor.files.drop')}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: {
    ...StyleSheet.absoluteFill,
    zIndex: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.transparentBlue,
    pointerEvents: 'none',
  },
  card: {
    alignItems: 'center',
    gap: 12,
    paddingVertical: 28,
    paddingHorizontal: 44,
    borderRadius: 20,
    backgroundColor: editorTones.panel,
  },
  text: { fontFamily: fontFamilies.GilroyMedium, fontSize: 16 },
});
