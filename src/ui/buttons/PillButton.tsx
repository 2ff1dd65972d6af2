import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { GenericButton, type GenericButtonProps } from './GenericButton';

export interface PillButtonProps extends GenericButtonProps {
  /** White with a blue label. */
  inverted?: boolean;
  activityIndicatorColor?: string;
}

/** As wide as it may be. Its label stays in the middle, whatever stands at its ends. */
export function PillButton({
  inverted = false,
  renderedIcon,
  iconPosition = 'left',
  isLoading = false,
  activityIndicatorColor,
  onPress,
  style,
  ...props
}: PillButtonProps) {
  const color = inverted ? colors.primaryBlue : colors.white;
  const icon = isLoading ? (
    <ActivityIndicator color={activityIndicatorColor ?? color} size="small" />
  ) : (
    renderedIcon
  );
  return (
    <GenericButton
      aria-busy={isLoading}
      backgroundColor={inverted ? colors.white : colors.primaryBlue}
      color={color}
      onPress={event => !isLoading && onPress?.(event)}
      renderedIcon={
        icon && (
          <View style={[styles.icon, iconPosition === 'left' ? styles.start : styles.end]}>
            {icon}
          </View>
        )
      }
      style={[styles.button, icon && styles.withIcon, style]}
      {...props}
    />
  );
}

const SPACE = calcWidth(10);
const ICON = calcWidth(24);

/** The two widths of the pills that stand under a screen's content. */
export const pillWidths = StyleSheet.create({
  short: { alignSelf: 'center', width: 200, maxWidth: '100%' },
  long: { alignSelf: 'center', width: '100%' },
});

const styles = StyleSheet.create({
  button: { width: 'auto', height: calcHeight(50), paddingHorizontal: SPACE },
  withIcon: { paddingHorizontal: SPACE + ICON + 6 },
  icon: { position: 'absolute', minWidth: ICON, alignItems: 'center' },
  start: { start: SPACE },
  end: { end: SPACE },
});
