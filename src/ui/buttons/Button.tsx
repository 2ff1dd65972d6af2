import Plus from 'lucide-react-native/icons/plus';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable, type TouchableProps } from './Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { EIcon } from './EIcon';

interface Props extends Pick<TouchableProps, 'onPress' | 'dataSet' | 'isSingle'> {
  text: string;
  icon?: EIcon;
  fill?: string;
  /** Colour of the outline. */
  border?: string;
  textColor?: string;
  isBoldText?: boolean;
  disabled?: boolean;
  isLoading?: boolean;
  /** Takes the place of the fixed height. */
  isShadowed?: boolean;
  /** Design height. */
  height?: number;
  style?: StyleProp<ViewStyle>;
}

const DEFAULT_HEIGHT = 45;

/** The rounded text button of editors and previews. */
export function Button({
  text,
  icon,
  fill = colors.white,
  border,
  textColor = colors.primaryBlue,
  isBoldText = false,
  disabled = false,
  isLoading = false,
  isShadowed = false,
  height = DEFAULT_HEIGHT,
  style,
  ...touchable
}: Props) {
  const isOff = disabled || isLoading;
  return (
    <View style={isShadowed ? styles.frame : [styles.frame, { height: calcHeight(height) }]}>
      <Touchable
        accessibilityLabel={text}
        aria-busy={isLoading}
        disabled={isOff}
        style={[
          styles.body,
          {
            height: calcHeight(isShadowed ? DEFAULT_HEIGHT : height),
            backgroundColor: isOff ? tones.disabledGround : fill,
          },
          icon === EIcon.ADD && styles.withIcon,
          border !== undefined && {
            borderWidth: 1,
            borderColor: isOff ? tones.disabledGround : border,
          },
          isShadowed && styles.shadowed,
          style,
        ]}
        {...touchable}
      >
        {icon === EIcon.ADD && <Plus size={17} color={colors.primaryBlue} strokeWidth={2.5} />}
        <Text
          numberOfLines={1}
          style={[
            styles.label,
            { color: isOff ? tones.disabledLabel : textColor },
            isBoldText && styles.bold,
            icon === EIcon.ADD && styles.besideIcon,
          ]}
        >
          {text}
        </Text>
        {isLoading && (
          <View style={styles.loading}>
            <ActivityIndicator color={colors.black} size="small" />
          </View>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', maxWidth: '100%' },
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    paddingHorizontal: calcWidth(24),
    borderRadius: radii.pill,
  },
  withIcon: { paddingVertical: 5, paddingHorizontal: calcWidth(14) },
  shadowed: shadows.raised,
  label: {
    flexShrink: 1,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    lineHeight: 1.25 * fontSizes.s16,
  },
  bold: { fontFamily: fontFamilies.ArimoBold },
  besideIcon: { marginStart: calcWidth(10) },
  loading: {
    position: 'absolute',
    top: -2,
    bottom: -2,
    start: -2,
    end: -2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: tones.disabledGround,
  },
});
