import Plus from 'lucide-react-native/icons/plus';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors, radii, tones } from '@/ui/theme/theme';
import { GenericButton, type GenericButtonProps } from './GenericButton';

interface Props extends Omit<GenericButtonProps, 'content' | 'width'> {
  text: string;
  icon?: EIcon;
  fill?: string;
  /** Colour of the outline. */
  border?: string;
  textColor?: string;
  isBoldText?: boolean;
  /** Takes the place of the given height. */
  isShadowed?: boolean;
  /** Design height. */
  height?: number;
}

/** The rounded text button of editors and previews, as wide as its words. */
export const Button = ({
  text,
  icon,
  fill = colors.white,
  border,
  textColor = colors.primaryBlue,
  isBoldText,
  isShadowed = false,
  height = 45,
  isLoading = false,
  disabled,
  style,
  ...props
}: Props) => (
  <GenericButton
    backgroundColor={fill}
    borderColor={border}
    aria-busy={isLoading}
    color={textColor}
    content={text}
    disabled={disabled || isLoading}
    isbold={isBoldText}
    renderedIcon={
      <>
        {icon === EIcon.ADD && <Plus size={17} color={colors.primaryBlue} strokeWidth={2.5} />}
        {isLoading && (
          <View style={styles.loading}>
            <ActivityIndicator color={colors.black} size="small" />
          </View>
        )}
      </>
    }
    style={[
      styles.button,
      isShadowed ? shadows.raised : { height: calcHeight(height) },
      icon === EIcon.ADD && styles.withIcon,
      style,
    ]}
    {...props}
  />
);

/** The drawings that a `Button` can carry before its text. */
export const EIcon = { ADD: 0 } as const;
export type EIcon = (typeof EIcon)[keyof typeof EIcon];

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    width: 'auto',
    height: calcHeight(45),
    // Letters have their weight below the middle.
    paddingBottom: 1,
    paddingHorizontal: calcWidth(24),
  },
  // Over the label, which keeps its room.
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: tones.disabledGround,
  },
  withIcon: { gap: calcWidth(10), paddingHorizontal: calcWidth(14) },
});
