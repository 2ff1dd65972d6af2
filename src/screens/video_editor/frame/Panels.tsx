import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import {
  PRIMARY_SIDEBAR_WIDTH,
  SECONDARY_SIDEBAR_WIDTH,
} from '@/data/video_editor/model/editorConstants';
import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { editorTones } from '../kit/editorTones';
import { type EditorPanel, editorPanels } from '../panels/editorPanels';
import PanelLeftClose from 'lucide-react-native/icons/panel-left-close';
import { Mirrored } from '@/ui/widgets/Mirrored';
import { ToolButton } from '../kit/ToolButton';

/** The narrow column at the start: one press opens a panel beside it, the next folds that away. */
export function Panels() {
  const { t } = useTranslation();
  // A narrow window has no room for both a panel and the film.
  const isWide = useIsWideWindow();
  const [open, setOpen] = useState(isWide ? editorPanels[0] : null);
  return (
    <>
      <View role="group" aria-label={t('videoEditor.panels.all')} style={styles.column}>
        {editorPanels.map(panel => {
          const { id, icon: Icon } = panel;
          const isOpen = panel === open;
          const color = isOpen ? editorTones.accent : editorTones.quietText;
          return (
            <Pressable
              key={id}
              role="button"
              aria-expanded={isOpen}
              onPress={() => setOpen(isOpen ? null : panel)}
              testID={`panel-${id}`}
              style={state => [
                styles.button,
                'hovered' in state && state.hovered === true && styles.hovered,
                isOpen && styles.open,
              ]}
            >
              <Icon size={20} color={color} strokeWidth={1.8} />
              <Text numberOfLines={1} style={[styles.label, { color }]}>
                {t(panel.title)}
              </Text>
            </Pressable>
          );
        })}
      </View>
      {open && <SidePanel {...open} onFold={() => setOpen(null)} />}
    </>
  );
}

function SidePanel({ title, Panel, onFold }: EditorPanel & { onFold: () => void }) {
  const { t } = useTranslation();
  return (
    <View role="region" aria-label={t(title)} style={styles.panel}>
      <View style={styles.header}>
        <Text accessibilityRole="header" aria-level={2} style={styles.title}>
          {t(title)}
        </Text>
        <Mirrored>
          <ToolButton label={t('videoEditor.panels.fold')} icon={PanelLeftClose} onPress={onFold} />
        </Mirrored>
      </View>
      <Panel />
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    gap: 4,
    width: PRIMARY_SIDEBAR_WIDTH,
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderEndWidth: 1,
    borderEndColor: editorTones.line,
    backgroundColor: editorTones.panel,
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: 50,
    borderRadius: 10,
  },
  hovered: { backgroundColor: editorTones.hover },
  open: { backgroundColor: editorTones.chosen },
  // Longer words may use the column's edges.
  label: {
    maxWidth: PRIMARY_SIDEBAR_WIDTH,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 12,
    textAlign: 'center',
  },
  panel: {
    width: SECONDARY_SIDEBAR_WIDTH,
    borderEndWidth: 1,
    borderEndColor: editorTones.line,
    backgroundColor: editorTones.panel,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    paddingStart: 16,
    paddingEnd: 8,
  },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: 16 },
});
