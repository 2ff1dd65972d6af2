import { useTranslation } from 'react-i18next';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { isWeb } from '@/platform/os';
import { getDrafts } from '@/data/uploads/video_editor_bridge/getDrafts';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { BaseModal } from '@/ui/dialogs/BaseModal';

interface Props {
  isVisible: boolean;
  /** Null: the editor has not answered yet. */
  onButtonPress: (hasDrafts: boolean | null) => void;
  onClose: () => void;
  onModalHide?: () => void;
}

/** Offers the drafts of the video editor, or a new video when there are none. */
export function DraftModal({ isVisible, onButtonPress, onClose, onModalHide }: Props) {
  const { t } = useTranslation();
  const drafts = useLoaded(isVisible && !isWeb ? 'drafts' : undefined, getDrafts)?.value;
  const hasDrafts = drafts ? drafts.length > 0 : null;

  return (
    <BaseModal
      isVisible={isVisible}
      onClose={onClose}
      onModalHide={onModalHide}
      title={t(hasDrafts ? 'draftModal.title' : 'draftModal.titleWithoutDraft')}
      description={t(hasDrafts ? 'draftModal.description' : 'draftModal.descriptionWithoutDraft')}
    >
      <GenericButton
        content={t(hasDrafts ? 'common.Continue' : 'draftModal.createNew')}
        onPress={() => onButtonPress(hasDrafts)}
        width={307}
      />
    </BaseModal>
  );
}
