import { useTranslation } from 'react-i18next';
import { isWeb } from '@/platform/os';
import type { IntroEditor } from '../intro_editor/useIntroEditor';
import { CreateIntroButtons } from '../intro_sources/CreateIntroButtons';
import type { IntroStep } from './introStep';
import type { IntroImports } from './useIntroImports';

interface Props {
  step: IntroStep;
  editor: IntroEditor;
  imports: IntroImports;
}

/** The same cards where nothing is chosen yet, and in the dialog that replaces what is. */
export function IntroSources({ step: { props, pick, dialogs }, editor, imports }: Props) {
  const { t } = useTranslation();
  const hasEditor = !isWeb || props.onWebVideoEditorContinue !== undefined;
  const upload = () => {
    void pick.controls.launchImageLibrary();
    dialogs.closeAll();
  };
  return (
    <CreateIntroButtons
      createMediaTitle={t('tellYourStory.create')}
      createMediaDescription={t('tellYourStory.createDescription')}
      onCreateMediaPress={hasEditor ? editor.create : undefined}
      onUploadPress={upload}
      onOpenFromGalleryPress={editor.openGallery}
      onImportMediaPress={imports.openMenu}
      onDraftPress={() => void editor.openDrafts()}
      isCreateMediaDisabled={editor.isEditorOpen}
      isDraftDisabled={editor.isCovered || editor.isEditorOpen}
    />
  );
}
