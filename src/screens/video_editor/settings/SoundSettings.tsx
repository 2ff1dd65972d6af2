import Volume from 'lucide-react-native/icons/volume-2';
import VolumeOff from 'lucide-react-native/icons/volume-x';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { Section } from '../kit/Field';
import { NumberField } from '../kit/NumberField';
import { ShareField } from '../kit/ShareField';
import { ToolButton } from '../kit/ToolButton';
import type { ItemChange } from './useItemChange';

interface Props {
  item: TimelineItem;
  edit: ItemChange;
}

export function SoundSettings({ item, edit }: Props) {
  const { t } = useTranslation();
  const { look, change, commit, set } = edit;
  const longest = item.end - item.start;
  const volume = look.isMuted ? 0 : look.volume;
  return (
    <Section title={t('videoEditor.settings.sound')}>
      <View style={styles.row}>
        <View style={styles.volume}>
          <ShareField
            label={t('videoEditor.settings.volume')}
            value={volume}
            onChange={next => change({ volume: next, isMuted: undefined })}
            onCommit={commit}
          />
        </View>
        <ToolButton
          label={t(look.isMuted ? 'videoEditor.settings.unmute' : 'videoEditor.settings.mute')}
          icon={look.isMuted ? VolumeOff : Volume}
          isOn={look.isMuted}
          onPress={() => set({ isMuted: look.isMuted ? undefined : true })}
        />
      </View>
      <NumberField
        label={t('videoEditor.settings.fadeIn')}
        unit={t('videoEditor.settings.seconds')}
        {...edit.field('fadeIn')}
        min={0}
        max={longest}
        step={0.1}
      />
      <NumberField
        label={t('videoEditor.settings.fadeOut')}
        unit={t('videoEditor.settings.seconds')}
        {...edit.field('fadeOut')}
        min={0}
        max={longest}
        step={0.1}
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 6 },
  volume: { flex: 1, minWidth: 0 },
});
