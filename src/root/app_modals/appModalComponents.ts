import type { ComponentType } from 'react';
import type { AppModal } from '@/core/app_modals/appModalsSlice';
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

export type AppModalComponent = ComponentType<AppModalProps>;

type AppModalComponents = {
  [Modal in AppModal as Modal['type']]: ComponentType<AppModalProps & Modal['data']>;
};

/** Each dialog joins the table with the folder that builds it. */
export const appModalComponents: AppModalComponents = {
  INTRO_VIDEO: IntroVideo,
  UPLOAD_ERROR: UploadMediaErrorModal,
  ONBOARDING_QUESTIONNAIRE: OnboardingQuestionnaire,
  ACCEPT_COVER_CHANGE: AcceptCoverChangeModal,
  UPLOAD_BANUBA_FILES: UploadBanubaFilesModal,
};
