import { Backdrop } from '@/ui/overlays/Backdrop';
import { colors } from '@/ui/theme/theme';
import type { ModalSettings } from './modalSettings';

interface Props extends Pick<ModalSettings, 'customBackdrop' | 'backdropOpacity'> {
  onPress?: () => void;
}

export const ModalBackdrop = ({ customBackdrop, backdropOpacity = 0.4, onPress }: Props) =>
  customBackdrop ?? (
    <Backdrop
      testID="modal-backdrop"
      onPress={onPress}
      style={{ backgroundColor: colors.black, opacity: backdropOpacity }}
    />
  );
