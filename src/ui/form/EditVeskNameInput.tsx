import Ellipsis from 'lucide-react-native/icons/ellipsis';
import { useTranslation } from 'react-i18next';
import { RoundButton } from '../buttons/RoundButton';
import type { TouchableProps } from '../buttons/Touchable';
import { calcWidth } from '../scaling/scaling';
import { colors } from '../theme/theme';

/** The three dots at the end of a header: opens the settings of what the screen shows. */
export function EditVeskNameInput(props: Pick<TouchableProps, 'onPress' | 'dataSet' | 'ref'>) {
  const { t } = useTranslation();
  return (
    <RoundButton label={t('buttons.more')} {...props}>
      <Ellipsis size={calcWidth(24)} strokeWidth={3} color={colors.primaryBlue} />
    </RoundButton>
  );
}
