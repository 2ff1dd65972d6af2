import Expand from 'lucide-react-native/icons/expand';
import Fullscreen from 'lucide-react-native/icons/fullscreen';
import Maximize from 'lucide-react-native/icons/maximize';
import { useTranslation } from 'react-i18next';
import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { Choice } from '../kit/Choice';
import { Section } from '../kit/Field';
import { ToolButton } from '../kit/ToolButton';
import type { ItemChange } from './useItemChange';

interface Props {
  look: ItemLook;
  frame: TimelineVideoConfig['resolution'];
  edit: ItemChange;
}

export function MediaSettings({ look, frame, edit }: Props) {
  const { t } = useTranslation();
  const whole = { x: frame.width / 2, y: frame.height / 2, ...frame, rotation: 0 };
  const isWhole = Object.entries(whole).every(([side, value]) => look[side as 'x'] === value);
  const fillFrame = t('videoEditor.settings.fillFrame');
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
          label={fillFrame}
          text={fillFrame}
          icon={Expand}
          onPress={() => edit.set({ ...whole, fit: 'cover' })}
          testID="fill-frame"
        />
      )}
    </Section>
  );
}
