import Share2 from 'lucide-react-native/icons/share-2';
import { useTranslation } from 'react-i18next';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { EndPill, type EndPillProps } from './PillButton';

/** Opens the sharing of a vesk. */
export function ShareButton({ content, ...props }: EndPillProps) {
  const { t } = useTranslation();
  return (
    <EndPill
      content={content || t('common.shareVesk')}
      renderedIcon={<Share2 size={calcWidth(12)} strokeWidth={2.5} color={colors.primaryBlue} />}
      {...props}
    />
  );
}
