import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, radii, tones } from '@/ui/theme/theme';
import { TeamsLogoIcon } from '../share_panel/TeamsLogoIcon';

interface Props extends Pick<TouchableProps, 'disabled' | 'onPress'> {
  isSmall: boolean;
}

export function TeamsButton({ isSmall, ...props }: Props) {
  const { t } = useTranslation();
  const color = props.disabled ? tones.disabled : colors.primaryBlue;
  const size = calcWidth(isSmall ? 38 : 45);
  return (
    <Touchable
      accessibilityLabel={t('share.shareWithTeams')}
      style={[styles.circle, { width: size, height: size, borderColor: color }]}
      {...props}
    >
      <TeamsLogoIcon width={calcWidth(isSmall ? 20 : 24)} fill={color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radii.pill,
    backgroundColor: colors.white,
  },
});
