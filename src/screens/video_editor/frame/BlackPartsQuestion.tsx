import { useTranslation } from 'react-i18next';
import type { listBlackParts } from '@/data/video_editor/look/listBlackParts';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { useEditorStore } from '../edits/editorStore';
import { seek } from '../edits/playback';
import { formatSeconds } from './formatSeconds';

interface Props {
  parts: ReturnType<typeof listBlackParts>;
  isAsking: boolean;
  onClose: () => void;
  onContinue: () => void;
}

/** More would fill the dialog. */
const MOST = 4;

/** A film that is black in between may be meant so, or a clip was deleted there. */
export function BlackPartsQuestion({ parts, isAsking, onClose, onContinue }: Props) {
  const { t } = useTranslation();
  const store = useEditorStore();
  const places = parts
    .slice(0, MOST)
    .map(({ start, end }) => `${formatSeconds(start)}–${formatSeconds(end)}`)
    .join(', ');
  return (
    <BlueAndRedButtonsModal
      isHarmless
      isVisible={isAsking}
      title={t('videoEditor.blackParts.title')}
      description={t('videoEditor.blackParts.text', {
        places: parts.length > MOST ? `${places} …` : places,
      })}
      leftButtonLabel={t('common.continue')}
      onLeftButtonClick={onContinue}
      rightButtonLabel={t('videoEditor.blackParts.goBack')}
      onRightButtonClick={() => {
        onClose();
        seek(store, parts[0].start);
      }}
      onClose={onClose}
    />
  );
}
