import Trash2 from 'lucide-react-native/icons/trash-2';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, tones } from '@/ui/theme/theme';
import { RoundButton } from './RoundButton';
import type { TouchableProps } from './Touchable';

const deleteButtonDataSet = { cy: 'delete-btn' };

interface Props extends Pick<TouchableProps, 'onPress' | 'accessibilityLabel' | 'disabled'> {
  /** In points, scaled by the caller. */
  width?: number;
  height?: number;
  containerViewStyle?: StyleProp<ViewStyle>;
  /** What it deletes is marked. */
  isActive?: boolean;
}

export function DeleteButton({
  width = calcWidth(50),
  height = calcWidth(50),
  containerViewStyle,
  isActive = false,
  accessibilityLabel,
  ...props
}: Props) {
  const { t } = useTranslation();
  return (
    <RoundButton
      label={accessibilityLabel ?? t('buttons.delete')}
      dataSet={deleteButtonDataSet}
      {...props}
      style={[styles.button, { width, height }, isActive && styles.active, containerViewStyle]}
    >
      <Trash2 size={calcWidth(18)} color={isActive ? tones.danger : tones.secondaryText} />
    </RoundButton>
  );
}

const styles = StyleSheet.create({
  button: { borderWidth: 1, borderColor: colors.white },
  active: { borderColor: tones.danger, backgroundColor: tones.dangerGround },
});
