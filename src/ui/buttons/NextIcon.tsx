import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, tones } from '@/ui/theme/theme';
import { EndIcon } from './EndIcon';

export const NextIcon = ({ disabled }: { disabled?: boolean }) => (
  <EndIcon>
    <ArrowRight
      size={calcWidth(14)}
      strokeWidth={2.5}
      color={disabled ? tones.disabled : colors.primaryBlue}
    />
  </EndIcon>
);
