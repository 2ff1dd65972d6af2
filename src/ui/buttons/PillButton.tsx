import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';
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

export interface EndPillProps extends PillButtonProps {
  /** As wide as its parent. */
  longSize?: boolean;
}

/** Stands under a screen's content. A white circle at its end holds its icon, turned in the reading direction. */
export const EndPill = ({ longSize = false, renderedIcon, style, ...props }: EndPillProps) => (
  <PillButton
    iconPosition="right"
    renderedIcon={
      <View style={styles.circle}>
        <Mirrored>{renderedIcon}</Mirrored>
      </View>
    }
    style={[styles.under, longSize ? styles.long : styles.short, style]}
    {...props}
  />
);

const styles = StyleSheet.create({
  button: { width: 'auto', height: calcHeight(50), paddingHorizontal: SPACE },
  withIcon: { paddingHorizontal: SPACE + ICON + 6 },
  icon: { position: 'absolute', minWidth: ICON, alignItems: 'center' },
  start: { start: SPACE },
  end: { end: SPACE },
  under: { alignSelf: 'center', maxWidth: '100%' },
  short: { width: 200 },
  long: { width: '100%' },
  circle: {
    width: calcWidth(22),
    height: calcWidth(22),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.white,
  },
});
