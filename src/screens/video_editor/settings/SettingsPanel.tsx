import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SETTINGS_SIDEBAR_WIDTH } from '@/data/video_editor/model/editorConstants';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { timelineItemSeletor, videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { Text } from '@/ui/text/Text';
import { useSelection } from '../edits/selection';
import { editorTones } from '../kit/editorTones';
import { MediaSettings } from './MediaSettings';
import { PlaceSettings } from './PlaceSettings';
import { SeveralSettings } from './SeveralSettings';
import { ShapeSettings } from './ShapeSettings';
import { SoundSettings } from './SoundSettings';
import { TextSettings } from './TextSettings';
import { useItemChange } from './useItemChange';

/** All that can be said of what is selected. */
export function SettingsPanel() {
  const { t } = useTranslation();
  const selection = useSelection();
  const item = useSelector(timelineItemSeletor(selection[0]));
  const config = useSelector(videoConfigSeletor);
  return (
    <View role="region" aria-label={t('videoEditor.settings.title')} style={styles.panel}>
      {selection.length > 1 ? (
        <SeveralSettings count={selection.length} />
      ) : item && config ? (
        <ScrollView>
          <ItemSettings key={item.id} item={item} config={config} />
        </ScrollView>
      ) : (
        <Text style={styles.hint}>{t('videoEditor.settings.nothing')}</Text>
      )}
    </View>
  );
}

function ItemSettings({ item, config }: { item: TimelineItem; config: TimelineVideoConfig }) {
  const edit = useItemChange(item, config.resolution);
  const { type } = item;
  return (
    <>
      {type === 'text' && <TextSettings edit={edit} />}
      {type === 'shape' && <ShapeSettings edit={edit} />}
      {(type === 'image' || type === 'video' || type === 'gif') && (
        <MediaSettings frame={config.resolution} edit={edit} />
      )}
      {(type === 'audio' || type === 'video') && <SoundSettings item={item} edit={edit} />}
      {type === 'group' && <SeveralSettings groupId={item.id} />}
      {type !== 'audio' && <PlaceSettings item={item} config={config} edit={edit} />}
    </>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: SETTINGS_SIDEBAR_WIDTH,
    borderStartWidth: 1,
    borderStartColor: editorTones.line,
    backgroundColor: editorTones.panel,
  },
  hint: {
    marginVertical: 24,
    marginHorizontal: 20,
    color: editorTones.quietText,
    fontSize: 13,
    lineHeight: 19,
    textAlign: 'center',
  },
});
