import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import {
  timelineItemSeletor,
  videoResolutionSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { getItemLook } from '@/data/video_editor/look/getItemLook';
import { Text } from '@/ui/text/Text';
import { useSelection } from '../edits/selection';
import { formatSeconds } from './formatSeconds';

/** Tells screen readers what is selected and where it stands; the eye has frames for that. */
export function SelectionAnnouncer() {
  const { t } = useTranslation();
  const selection = useSelection();
  const item = useSelector(timelineItemSeletor(selection[0]));
  const frame = useSelector(videoResolutionSeletor);
  const describe = () => {
    if (selection.length > 1) return t('videoEditor.selected', { count: selection.length });
    if (!item || !frame) return '';
    const { x, y } = getItemLook(item, frame);
    const name = [t(`videoEditor.kinds.${item.type}`), item.text].filter(Boolean).join(': ');
    const [start, end] = [formatSeconds(item.start), formatSeconds(item.end)];
    if (item.type === 'audio') return t('videoEditor.heard', { name, start, end });
    const across = Math.round((100 * x) / frame.width);
    const down = Math.round((100 * y) / frame.height);
    return t('videoEditor.stands', { name, start, end, across, down });
  };
  return (
    <View role="status" style={styles.unseen}>
      <Text>{describe()}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
});
