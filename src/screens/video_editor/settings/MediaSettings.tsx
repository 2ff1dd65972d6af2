import Fullscreen from 'lucide-react-native/icons/fullscreen';
import Maximize from 'lucide-react-native/icons/maximize';
import { useTranslation } from 'react-i18next';
import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import { Choice } from '../kit/Choice';
import { Section } from '../kit/Field';
import type { ItemChange } from './useItemChange';

export function MediaSettings({ look, edit }: { look: ItemLook; edit: ItemChange }) {
  const { t } = useTranslation();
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
    </Section>
  );
}
