import Volume from 'lucide-react-native/icons/volume-2';
import VolumeOff from 'lucide-react-native/icons/volume-x';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { Section } from '../kit/Field';
import { NumberField } from '../kit/NumberField';
import { SliderField } from '../kit/SliderField';
import { ToolButton } from '../kit/ToolButton';
import type { ItemChange } from './useItemChange';

interface Props {
  item: TimelineItem;
  look: ItemLook;
  edit: ItemChange;
}

export function SoundSettings({ item, look, edit }: Props) {
  const { t } = useTranslation();
  const { change, commit, set } = edit;
  const longest = item.end - item.start;
  const volume = look.isMuted ? 0 : look.volume;
  return (
    <Section title={t('videoEditor.settings.sound')}>
      <View style={styles.row}>
        <View style={styles.volume}>
          <SliderField
            label={t('videoEditor.settings.volume')}
            value={volume}
            max={1}
            step={0.01}
            shown={`${Math.round(volume * 100)} %`}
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
        sign={t('videoEditor.settings.fadeIn')}
        label={t('videoEditor.settings.fadeIn')}
        unit={t('videoEditor.settings.seconds')}
        value={look.fadeIn}
        min={0}
        max={longest}
        step={0.1}
        onChange={fadeIn => change({ fadeIn })}
        onCommit={commit}
      />
      <NumberField
        sign={t('videoEditor.settings.fadeOut')}
        label={t('videoEditor.settings.fadeOut')}
        unit={t('videoEditor.settings.seconds')}
        value={look.fadeOut}
        min={0}
        max={longest}
        step={0.1}
        onChange={fadeOut => change({ fadeOut })}
        onCommit={commit}
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 6 },
  volume: { flex: 1, minWidth: 0 },
});
