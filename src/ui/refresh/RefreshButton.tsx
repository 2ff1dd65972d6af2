import RotateCw from 'lucide-react-native/icons/rotate-cw';
import { useTranslation } from 'react-i18next';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

interface Props {
  label?: string;
  onPress: () => void;
}

/** For the web app, where there is no finger to pull a list with. */
export function RefreshButton({ label, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <RoundButton label={label ?? t('buttons.refresh')} onPress={onPress}>
      <RotateCw color={colors.primaryBlue} size={calcWidth(18)} />
    </RoundButton>
  );
}
