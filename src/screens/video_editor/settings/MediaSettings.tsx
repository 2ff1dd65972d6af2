import Expand from 'lucide-react-native/icons/expand';
import Fullscreen from 'lucide-react-native/icons/fullscreen';
import Maximize from 'lucide-react-native/icons/maximize';
import { useTranslation } from 'react-i18next';
import type { Size } from '@/data/video_editor/timelineVideoRecords';
import { Choice } from '../kit/Choice';
import { Section } from '../kit/Field';
import { ToolButton } from '../kit/ToolButton';
import type { ItemChange } from './useItemChange';

interface Props {
  frame: Size;
  edit: ItemChange;
}

export function MediaSettings({ frame, edit }: Props) {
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
