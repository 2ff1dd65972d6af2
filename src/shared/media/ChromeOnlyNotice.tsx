import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

/** The timeline editor needs what other browsers lack. */
export const ChromeOnlyNotice = ({ isVisible, onClose }: Props) => (
  <BlueAndRedButtonsModal
    isVisible={isVisible}
    title={'Supported on \nGoogle Chrome only'}
    description={'Please use Google Chrome browser\n to create a video'}
    rightButtonLabel="Close"
    onRightButtonClick={onClose}
    onClose={onClose}
  />
);
