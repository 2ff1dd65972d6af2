import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { Text } from '@/ui/text/Text';
import { useEditorStore } from '../edits/editorStore';
import { select, useSelection } from '../edits/selection';
import { formatSeconds } from '../frame/formatSeconds';
import { editorTones } from '../kit/editorTones';

/** The film's items by layer, the highest first. */
export function TimelineList() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const config = useSelector(videoConfigSeletor);
  const selection = useSelection();
  if (!config) return null;
  const nameOf = ({ type, text }: TimelineItem) => text || t(`videoEditor.kinds.${type}`);
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {config.timelineLayers.toReversed().map(({ id, timeline }) => (
        <View key={id} style={styles.layer}>
          {timeline
            .filter(itemId => Object.hasOwn(config.itemsMap, itemId))
            .map(itemId => config.itemsMap[itemId])
            .map(item => (
              <Pressable
                key={item.id}
                role="button"
                aria-pressed={selection.includes(item.id)}
                onPress={() => select(store, item.id)}
                style={[styles.item, selection.includes(item.id) && styles.chosen]}
              >
                <Text numberOfLines={1} style={styles.text}>
                  {`${nameOf(item)} ${formatSeconds(item.start)} – ${formatSeconds(item.end)}`}
                </Text>
              </Pressable>
            ))}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { gap: 6, padding: 12 },
  layer: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, minHeight: 34 },
  item: {
    justifyContent: 'center',
    maxWidth: 260,
    height: 34,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: editorTones.edge,
    borderRadius: 8,
    backgroundColor: editorTones.panel,
  },
  chosen: { borderColor: editorTones.accent, backgroundColor: editorTones.chosen },
  text: { fontSize: 12 },
});
