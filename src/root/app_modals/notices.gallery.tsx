import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { EAppFlow } from '@/core/activity/appActivityRecords';
import { setCurrentFlow, setSlowConnection } from '@/core/activity/appActivitySlice';
import { displayAppModal, EAppModalStackItemType } from '@/core/app_modals/appModalsSlice';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Text } from '@/ui/text/Text';
import { SlowConnectionModal } from '@/root/connection/SlowConnectionModal';
import { UpgradeToContinueModal } from '@/root/version_check/UpgradeToContinueModal';
import { AppModals } from './AppModals';

function Examples() {
  const dispatch = useDispatch();
  const [isOutdated, setIsOutdated] = useState(false);
  const [answers, setAnswers] = useState<string[]>([]);
  const note = (answer: string) => () => setAnswers(before => [...before, answer]);

  const askForCover = () =>
    dispatch(
      displayAppModal({
        type: EAppModalStackItemType.ACCEPT_COVER_CHANGE,
        data: {
          onAccept: note('accept'),
          onReject: note('reject'),
          onCancel: note('cancel'),
          onModalHide: note('hidden'),
        },
      }),
    );
  const reportUpload = () =>
    dispatch(displayAppModal({ type: EAppModalStackItemType.UPLOAD_ERROR }));
  const introduce = () => dispatch(displayAppModal({ type: EAppModalStackItemType.INTRO_VIDEO }));
  const slowDown = () => {
    dispatch(setCurrentFlow({ flow: EAppFlow.VESK_CREATION, hasIntroVideo: true }));
    dispatch(setSlowConnection({ isSlowConnection: true, isDismissed: false }));
  };

  return (
    <>
      <Example name="Queued dialogs">
        <GenericButton content="Cover question" width={180} onPress={askForCover} />
        <GenericButton content="Upload error" width={180} onPress={reportUpload} />
        <GenericButton content="Intro video" width={180} onPress={introduce} />
        <GenericButton
          content="Both at once"
          width={180}
          onPress={() => {
            askForCover();
            reportUpload();
          }}
        />
        <Text testID="answers">Answers: {answers.join(', ') || 'none'}</Text>
      </Example>
      <Example name="Notices that cover the app">
        <GenericButton content="Slow connection" width={180} onPress={slowDown} />
        <GenericButton content="Update needed" width={180} onPress={() => setIsOutdated(true)} />
        <Text>Without a connection its own notice comes by itself.</Text>
      </Example>
      <AppModals />
      <SlowConnectionModal />
      {isOutdated && <UpgradeToContinueModal storeUrl="/stores/apple" />}
    </>
  );
}

export const noticesGallery: GallerySection = { title: 'Notices', Examples };
