import AudioLines from 'lucide-react-native/icons/audio-lines';
import Captions from 'lucide-react-native/icons/captions';
import { StyleSheet } from 'react-native';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { colors } from '@/ui/theme/theme';
import { SettingButton } from './SettingButton';
import { LineCard } from './subtitles_panel/LineCard';
import { AINotApplicableIcon } from './waiting_screens/AINotApplicableIcon';
import { WaitingAnimation } from '@/shared/creation/WaitingAnimation';

const nothing = () => undefined;
const speech = {
  title: 'Clear speech',
  icon: <AudioLines size={24} color={colors.white} />,
  onSwitchPress: nothing,
};
const line = {
  num: 1,
  line: 'Loosen all laces first and push the heel right back.',
  time_line: '',
  startTime: 2,
  endTime: 4,
  startTimeText: '00:02',
  endTimeText: '00:04',
};
const card = { line, onChange: nothing, onSave: nothing, onSelect: nothing };

function Examples() {
  return (
    <>
      <Example name="WaitingAnimation, AINotApplicableIcon">
        <WaitingAnimation />
        <AINotApplicableIcon />
      </Example>
      <Example name="SettingButton: on, off, at work, not to be had" style={styles.dark} stacked>
        <SettingButton
          title="Subtitles"
          subtitle="English"
          enabled
          icon={<Captions size={24} color={colors.white} />}
          onEdit={nothing}
          editLabel="Edit"
          onSwitchPress={nothing}
        />
        <SettingButton {...speech} enabled={false} />
        <SettingButton {...speech} enabled={false} disabled isLoading />
        <SettingButton
          {...speech}
          enabled={false}
          disabled
          disabledDescription="This video can’t be improved"
        />
      </Example>
      <Example name="LineCard: said now and edited, not saved" stacked>
        <LineCard {...card} isCurrent isEdited isUnsaved={false} />
        <LineCard {...card} isCurrent={false} isEdited isUnsaved />
      </Example>
    </>
  );
}

const styles = StyleSheet.create({
  dark: { backgroundColor: colors.black },
});

export const introPipelineGallery: GallerySection = { title: 'Intro pipeline', Examples };
