import { useTranslation } from 'react-i18next';
import Svg, { Circle } from 'react-native-svg';
import { RoundButton } from '@/ui/buttons/RoundButton';
import type { TouchableProps } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

interface Props extends Pick<TouchableProps, 'onPress' | 'dataSet' | 'ref'> {
  /** Over the open settings it closes them. */
  isOpen?: boolean;
}

/** The three dots at the end of a header: opens the settings of what the screen shows. */
export function EditVeskNameInput({ isOpen = false, ...props }: Props) {
  const { t } = useTranslation();
  return (
    <RoundButton label={t(isOpen ? 'common.Close' : 'buttons.more')} {...props}>
      <Svg
        width={calcWidth(24)}
        height={calcWidth(24)}
        viewBox="0 0 24 24"
        fill={colors.primaryBlue}
      >
        <Circle cx={4} cy={12} r={2.5} />
        <Circle cx={12} cy={12} r={2.5} />
        <Circle cx={20} cy={12} r={2.5} />
      </Svg>
    </RoundButton>
  );
}
