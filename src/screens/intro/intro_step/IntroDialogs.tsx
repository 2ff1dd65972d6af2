import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ChromeOnlyNotice } from '@/shared/media/ChromeOnlyNotice';
import { BaseModal } from '@/ui/dialogs/BaseModal';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import type { IntroEditor } from '../intro_editor/useIntroEditor';
import { DraftModal } from '../intro_sources/DraftModal';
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
