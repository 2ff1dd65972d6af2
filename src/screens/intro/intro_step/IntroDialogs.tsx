import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ChromeOnlyNotice } from '@/shared/media/ChromeOnlyNotice';
import { BaseModal } from '@/ui/dialogs/BaseModal';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { isWeb } from '@/platform/os';
import { getDrafts } from '@/data/uploads/video_editor_bridge/getDrafts';
import { GenericButton } from '@/ui/buttons/GenericButton';
import type { IntroEditor } from '../intro_editor/useIntroEditor';
import { PowerpointModal } from '../PowerpointModal';
import type { IntroStep } from './introStep';
import type { IntroImports } from './useIntroImports';

const confirmDeleteButtonDataSet = { cy: 'confirm-delete-button-intro' };
const replaceIntroDataset = { cy: 'replace-intro-btn' };

interface Props {
  step: IntroStep;
  editor: IntroEditor;
  imports: IntroImports;
  /** The cards of the replace dialog. */
  sources: ReactNode;
  onDelete: () => void;
  onLeave: () => void;
}

export function IntroDialogs({ step, editor, imports, sources, onDelete, onLeave }: Props) {
  const { t } = useTranslation();
  const { dialogs, props } = step;
  const { isOpen, hide, closeAll, onModalHide } = dialogs;
  const deleteTexts = props.isEditMode ? 'confirmDeleteSection.intro' : 'confirmDeleteModal';
  return (
    <>
      <BlueAndRedButtonsModal
        isVisible={isOpen('delete')}
        title={t(`${deleteTexts}.title`)}
        description={t(`${deleteTexts}.description`)}
        leftButtonLabel={t('confirmDeleteModal.replace')}
        onLeftButtonClick={step.openReplaceDialog}
        rightButtonLabel={t('confirmDeleteModal.delete')}
        onRightButtonClick={onDelete}
        dataSet={confirmDeleteButtonDataSet}
        onClose={closeAll}
      />
      <BaseModal
        isVisible={isOpen('replace')}
        title={t('replaceModal.intro.title')}
        description={t('replaceModal.intro.description')}
        onClose={() => hide('replace')}
        onModalHide={onModalHide}
      >
        {sources}
      </BaseModal>
      <BlueAndRedButtonsModal
        isVisible={isOpen('replaceIntro')}
        title={t('confirmDeleteSection.replaceIntro.title')}
        description={t('confirmDeleteSection.replaceIntro.description')}
        leftButtonLabel={t('confirmDeleteModal.cancel')}
        rightButtonLabel={t('confirmDeleteModal.replace')}
        onRightButtonClick={imports.replaceByYoutube}
        dataSet={replaceIntroDataset}
        onClose={closeAll}
        onModalHide={onModalHide}
      />
      <BlueAndRedButtonsModal
        isVisible={isOpen('goBack')}
        title={t('confirmGoBackModal.title')}
        description={t('confirmGoBackModal.description')}
        leftButtonLabel={t('confirmGoBackModal.cancel')}
        rightButtonLabel={t('confirmGoBackModal.goBack')}
        onRightButtonClick={onLeave}
        onClose={closeAll}
      />
      <ChromeOnlyNotice isVisible={isOpen('chromeOnly')} onClose={() => hide('chromeOnly')} />
      <DraftModal
        isVisible={isOpen('draft')}
        onButtonPress={editor.continueFromDraftDialog}
        onClose={() => hide('draft')}
        onModalHide={onModalHide}
      />
      <PowerpointModal isVisible={isOpen('powerpoint')} onClose={imports.onPowerpointLeft} />
    </>
  );
}

interface DraftModalProps {
  isVisible: boolean;
  /** Null: the editor has not answered yet. */
  onButtonPress: (hasDrafts: boolean | null) => void;
  onClose: () => void;
  onModalHide?: () => void;
}

/** Offers the drafts of the video editor, or a new video when there are none. */
function DraftModal({ isVisible, onButtonPress, onClose, onModalHide }: DraftModalProps) {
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
