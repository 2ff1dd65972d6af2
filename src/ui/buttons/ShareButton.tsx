import Share2 from 'lucide-react-native/icons/share-2';
import { useTranslation } from 'react-i18next';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { EndIcon } from './EndIcon';
import { PillButton, type PillButtonProps, pillWidths } from './PillButton';

/** Opens the sharing of a vesk. */
export function ShareButton({
  content,
  longSize = false,
  style,
  ...props
}: PillButtonProps & { longSize?: boolean }) {
  const { t } = useTranslation();
  return (
    <PillButton
      content={content || t('common.shareVesk')}
      iconPosition="right"
      renderedIcon={
        <EndIcon>
          <Share2 size={calcWidth(12)} strokeWidth={2.5} color={colors.primaryBlue} />
        </EndIcon>
      }
      style={[longSize ? pillWidths.long : pillWidths.short, style]}
      {...props}
    />
  );
}
