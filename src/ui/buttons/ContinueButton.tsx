import { useTranslation } from 'react-i18next';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, tones } from '@/ui/theme/theme';
import { PillButton, type PillButtonProps, pillWidths } from './PillButton';
import { EndIcon } from './EndIcon';

const NextIcon = ({ disabled }: { disabled?: boolean }) => (
  <EndIcon>
    <ArrowRight
      size={calcWidth(14)}
      strokeWidth={2.5}
      color={disabled ? tones.disabled : colors.primaryBlue}
    />
  </EndIcon>
);

export interface ContinueButtonProps extends PillButtonProps {
  /** As wide as its parent. */
  longSize?: boolean;
  /** Design height. */
  height?: number;
}

/** Leads on to the next step, or saves the last one. */
export function ContinueButton({
  content,
  longSize = false,
  height = 47,
  disabled,
  style,
  ...props
}: ContinueButtonProps) {
  const { t } = useTranslation();
  return (
    <PillButton
      content={content || t('common.continue')}
      iconPosition="right"
      renderedIcon={<NextIcon disabled={disabled === true} />}
      disabled={disabled}
      style={[longSize ? pillWidths.long : pillWidths.short, { height: calcHeight(height) }, style]}
      {...props}
    />
  );
}
