import PanelLeftClose from 'lucide-react-native/icons/panel-left-close';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SECONDARY_SIDEBAR_WIDTH } from '@/data/video_editor/model/editorConstants';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';
import { editorTones } from '../kit/editorTones';
import { ToolButton } from '../kit/ToolButton';
import { editorPanels } from '../panels/editorPanels';

interface Props {
  panel: string;
  onFold: () => void;
}

export function SidePanel({ panel, onFold }: Props) {
  const { t } = useTranslation();
  const { title, Panel } = editorPanels.find(({ id }) => id === panel) ?? editorPanels[0];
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
