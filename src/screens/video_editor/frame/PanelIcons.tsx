import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { PRIMARY_SIDEBAR_WIDTH } from '@/data/video_editor/model/editorConstants';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { editorTones } from '../kit/editorTones';
import { editorPanels } from '../panels/editorPanels';

interface Props {
  /** Null while the panel is folded away. */
  openPanel: string | null;
  onChoose: (panel: string | null) => void;
}

/** The narrow column at the start: one press opens a panel, the next folds it away. */
export function PanelIcons({ openPanel, onChoose }: Props) {
  const { t } = useTranslation();
  return (
    <View role="group" aria-label={t('videoEditor.panels.all')} style={styles.column}>
      {editorPanels.map(({ id, title, icon: Icon }) => {
        const isOpen = id === openPanel;
        const color = isOpen ? editorTones.accent : editorTones.quietText;
        return (
          <Pressable
            key={id}
            role="button"
            aria-expanded={isOpen}
            onPress={() => onChoose(isOpen ? null : id)}
            testID={`panel-${id}`}
            style={state => [
              styles.button,
              'hovered' in state && state.hovered === true && styles.hovered,
              isOpen && styles.open,
            ]}
          >
            <Icon size={20} color={color} strokeWidth={1.8} />
            <Text numberOfLines={1} style={[styles.label, { color }]}>
              {t(title)}
            </Text>
          </Pressable>
        );
      })}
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
});
