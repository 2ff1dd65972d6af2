import { useState, type ComponentType } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  modalStackSelector,
  removeFromStack,
  type AppModal,
  type AppModalEntry,
} from '@/core/app_modals/appModalsSlice';
import { OnboardingQuestionnaire } from '@/screens/organizations/onboarding/OnboardingQuestionnaire';
import { AcceptCoverChangeModal } from './AcceptCoverChangeModal';
import { IntroVideo } from './IntroVideo';
import { UploadBanubaFilesModal } from './UploadBanubaFilesModal';
import { UploadMediaErrorModal } from './UploadMediaErrorModal';

/** What the host gives every dialog, beside the data of its entry. */
export interface AppModalProps {
  isVisible: boolean;
  onClose: () => void;
  onModalHide: () => void;
}

const dialogs: {
  [Modal in AppModal as Modal['type']]: ComponentType<AppModalProps & Modal['data']>;
} = {
  INTRO_VIDEO: IntroVideo,
  UPLOAD_ERROR: UploadMediaErrorModal,
  ONBOARDING_QUESTIONNAIRE: OnboardingQuestionnaire,
  ACCEPT_COVER_CHANGE: AcceptCoverChangeModal,
  UPLOAD_BANUBA_FILES: UploadBanubaFilesModal,
};

/** Mounts the dialogs that workflows have queued; which of them shows is the modals' own rule. */
export function AppModals() {
  const entries = useSelector(modalStackSelector);
  return entries.map(entry => <AppModalItem key={entry.modalId} {...entry} />);
}

function AppModalItem({ modalId, type, data }: AppModalEntry) {
  const dispatch = useDispatch();
  const [isVisible, setIsVisible] = useState(true);
  // Each type's data is what its component takes.
  const Dialog = dialogs[type] as ComponentType<AppModalProps> | undefined;
  if (!Dialog) return null;

  const close = () => {
    setIsVisible(false);
    data?.onClose?.();
  };
  const forget = () => {
    // Pushed aside by a newer one, it comes back after that.
    if (isVisible) return;
    dispatch(removeFromStack(modalId));
    data?.onModalHide?.();
  };
  return <Dialog {...data} isVisible={isVisible} onClose={close} onModalHide={forget} />;
}
