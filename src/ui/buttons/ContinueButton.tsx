import { useTranslation } from 'react-i18next';
import { calcHeight } from '@/ui/scaling/scaling';
import { NextIcon } from './NextIcon';
import { PillButton, type PillButtonProps } from './PillButton';
import { pillWidths } from './pillWidths';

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
