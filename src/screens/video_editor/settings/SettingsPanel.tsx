import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SETTINGS_SIDEBAR_WIDTH } from '@/data/video_editor/model/editorConstants';
import type {
  Size,
  TimelineItem,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';
import { timelineItemSeletor, videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { Text } from '@/ui/text/Text';
import { useSelection } from '../edits/selection';
import { editorTones } from '../kit/editorTones';
import { PlaceSettings } from './PlaceSettings';
import { SoundSettings } from './SoundSettings';
import { TextSettings } from './TextSettings';
import { type ItemChange, useItemChange } from './useItemChange';
import Group from 'lucide-react-native/icons/group';
import Trash from 'lucide-react-native/icons/trash-2';
import Ungroup from 'lucide-react-native/icons/ungroup';
import { useEditorStore } from '../edits/editorStore';
import { groupSelection, ungroupSelection } from '../edits/groups';
import { removeSelection } from '../edits/removeItems';
import { keyNames } from '../keys/keyNames';
import { Section } from '../kit/Field';
import { ToolButton } from '../kit/ToolButton';
import Expand from 'lucide-react-native/icons/expand';
import Fullscreen from 'lucide-react-native/icons/fullscreen';
import Maximize from 'lucide-react-native/icons/maximize';
import { Choice } from '../kit/Choice';
import { ColorField } from '../kit/ColorField';
import { NumberField } from '../kit/NumberField';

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

/** What can be done with several items, or with the group that they have become. */
function SeveralSettings({ count = 0, groupId }: { count?: number; groupId?: string }) {
  const { t } = useTranslation();
  const store = useEditorStore();
  return (
    <Section title={groupId ? t('videoEditor.kinds.group') : t('videoEditor.selected', { count })}>
      {groupId ? (
        <ToolButton
          isNamed
          label={t('videoEditor.ungroup')}
          keys={keyNames.ungroup}
          icon={Ungroup}
          onPress={() => ungroupSelection(store)}
        />
      ) : (
        <>
          <ToolButton
            isNamed
            label={t('videoEditor.group')}
            keys={keyNames.group}
            icon={Group}
            onPress={() => groupSelection(store)}
          />
          <ToolButton
            isNamed
            label={t('buttons.delete')}
            keys={keyNames.remove}
            icon={Trash}
            onPress={() => removeSelection(store)}
          />
        </>
      )}
    </Section>
  );
}

interface MediaProps {
  frame: Size;
  edit: ItemChange;
}

function MediaSettings({ frame, edit }: MediaProps) {
  const { look } = edit;
  const { t } = useTranslation();
  const whole = { x: frame.width / 2, y: frame.height / 2, ...frame, rotation: 0 };
  const isWhole = Object.entries(whole).every(([side, value]) => look[side as 'x'] === value);
  return (
    <Section title={t('videoEditor.settings.fit')}>
      <Choice
        label={t('videoEditor.settings.fit')}
        value={look.fit}
        options={[
          { value: 'cover', label: t('videoEditor.settings.cover'), icon: Maximize },
          { value: 'contain', label: t('videoEditor.settings.contain'), icon: Fullscreen },
        ]}
        onChoose={fit => edit.set({ fit })}
      />
      {!isWhole && (
        <ToolButton
          isNamed
          label={t('videoEditor.settings.fillFrame')}
          icon={Expand}
          onPress={() => edit.set({ ...whole, fit: 'cover' })}
          testID="fill-frame"
        />
      )}
    </Section>
  );
}

const withCorners: readonly string[] = ['rectangle', 'rounded', 'line', 'speech_bubble'];

function ShapeSettings({ edit }: { edit: ItemChange }) {
  const { t } = useTranslation();
  const { look, change, commit } = edit;
  const hasLine = look.lineWidth > 0;
  return (
    <Section title={t('videoEditor.settings.shape')}>
      <ColorField mayBeNone label={t('videoEditor.settings.fill')} {...edit.field('fill')} />
      <ColorField
        mayBeNone
        label={t('videoEditor.settings.line')}
        value={hasLine ? look.lineColor : null}
        onChange={lineColor =>
          change(
            lineColor === null ? { lineWidth: 0 } : { lineColor, lineWidth: look.lineWidth || 8 },
          )
        }
        onCommit={commit}
      />
      {hasLine && (
        <NumberField
          label={t('videoEditor.settings.lineWidth')}
          {...edit.field('lineWidth')}
          min={1}
          max={100}
        />
      )}
      {withCorners.includes(look.shape) && (
        <NumberField
          label={t('videoEditor.settings.corner')}
          {...edit.field('cornerRadius')}
          min={0}
          max={Math.min(look.width, look.height) / 2}
        />
      )}
    </Section>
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
