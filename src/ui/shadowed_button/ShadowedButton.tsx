import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from 'react-i18next';
import { useTap } from '@/ui/buttons/useTap';
import { ChevronRightIcon } from '@/ui/buttons/ChevronRightIcon';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { SparklesIcon } from '@/ui/ai_sign/SparklesIcon';
import type { DataSet } from '../../../types/data_set';

interface Props {
  onPress?: () => void;
  renderIcon: () => ReactNode;
  title?: string;
  description?: string;
  /** Of the box around the card. */
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  smallIcons?: ReactNode[];
  /** Not there yet: "soon", or for example a year. */
  comingOn?: string | number;
  /** A square tile in place of the wide card. */
  small?: boolean;
  /** In points, in place of the usual width. */
  width?: number;
  withAISuggestions?: boolean;
  dataSet?: DataSet;
}

/** The option card of the creation flow, and the tile of the import menu. */
export function ShadowedButton({
  onPress,
  renderIcon,
  title,
  description = '',
  style,
  disabled = false,
  smallIcons = [],
  comingOn,
  small = false,
  width = calcWidth(small ? 100 : 327),
  withAISuggestions = false,
  dataSet,
}: Props) {
  // Two taps: the second may not choose on the screen that the first has opened.
  const tap = useTap(onPress);
  const isOff = disabled || comingOn !== undefined;
  const form = small ? tile : card;
  const badge = comingOn !== undefined && <ComingSoonBadge comingOn={comingOn} small={small} />;

  return (
    <View style={[styles.outer, style]}>
      <Pressable
        accessibilityRole="button"
        dataSet={dataSet}
        testID={dataSet?.cy}
        disabled={isOff}
        onPress={tap}
        style={({ pressed }) => [
          styles.body,
          form.body,
          { width },
          isOff ? styles.off : !pressed && styles.raised,
          pressed && styles.pressed,
        ]}
      >
        {isOff && <LinearGradient colors={colors.disabledButtonGradient} style={styles.gradient} />}
        <View style={[form.icon, isOff && styles.dimmed]}>{renderIcon()}</View>
        <View style={form.texts}>
          {badge}
          {title !== undefined && <Text style={[form.title, isOff && styles.dimmed]}>{title}</Text>}
          {description !== '' && (
            <Text style={[styles.description, isOff && styles.dimmed]}>{description}</Text>
          )}
          {smallIcons.length > 0 && (
            <View style={styles.smallIcons}>
              {smallIcons.map((icon, index) => (
                <View key={index} style={styles.smallIcon}>
                  {icon}
                </View>
              ))}
            </View>
          )}
          {withAISuggestions && <WithAISuggestionsSign />}
        </View>
        {!small && !disabled && (
          <View style={isOff && styles.dimmed}>
            <ChevronRightIcon width={8} height={15} />
          </View>
        )}
      </Pressable>
    </View>
  );
}

interface ComingSoonBadgeProps {
  /** "soon", or for example a year. */
  comingOn: string | number;
  small: boolean;
}

function ComingSoonBadge({ comingOn, small }: ComingSoonBadgeProps) {
  const { t } = useTranslation();
  return (
    <View style={[styles.badge, small ? styles.onTile : styles.aboveTitle]}>
      {comingOn === 'soon' ? (
        <Text maxFontSizeMultiplier={1} style={styles.text}>
          COMING SOON
        </Text>
      ) : (
        <Text style={styles.text}>
          {t('common.comingOn')} <Text style={[styles.text, styles.value]}>{comingOn}</Text>
        </Text>
      )}
    </View>
  );
}

export function WithAISuggestionsSign() {
  const { t } = useTranslation();
  return (
    <View style={styles.sign}>
      <Text style={styles.signText}>{t('aiExpectations.withAiSuggestions')}</Text>
      <SparklesIcon />
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { marginBottom: calcHeight(16) },
  body: {
    alignItems: 'center',
    maxWidth: '100%',
    paddingVertical: calcHeight(8),
    borderRadius: radii.sheet,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: colors.white,
  },
  raised: shadows.raised,
  pressed: { backgroundColor: colors.lightGray11 },
  off: { borderColor: colors.shadowColor },
  dimmed: { opacity: 0.55 },
  gradient: { ...StyleSheet.absoluteFill, borderRadius: radii.sheet - 2 },
  description: {
    fontSize: fontSizes.s13,
    lineHeight: fontSizes.s13 * 1.31,
    color: tones.secondaryText,
  },
  smallIcons: { flexDirection: 'row', gap: calcWidth(6), marginTop: calcHeight(10) },
  smallIcon: { width: calcWidth(21), height: calcWidth(21) },
  badge: {
    height: 16,
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: colors.greenChoose,
  },
  aboveTitle: { alignSelf: 'flex-start', marginBottom: 10, backgroundColor: colors.white },
  onTile: {
    position: 'absolute',
    bottom: -calcHeight(30),
    alignSelf: 'center',
    minWidth: calcWidth(90),
    backgroundColor: colors.white,
    transform: [{ rotate: '-2deg' }],
  },
  text: { fontSize: fontSizes.s10, lineHeight: calcHeight(13), textAlign: 'center' },
  value: { fontFamily: fontFamilies.GilroyBold },
  sign: { flexDirection: 'row', alignItems: 'center', gap: calcWidth(4), marginTop: 2 },
  signText: {
    flexShrink: 1,
    color: colors.primaryBlue,

    fontSize: fontSizes.s12,
  },
});

const card = StyleSheet.create({
  body: {
    flexDirection: 'row',
    minHeight: calcHeight(114),
    paddingStart: calcWidth(22),
    paddingEnd: calcWidth(12),
  },
  icon: { marginEnd: calcWidth(18) },
  texts: { flex: 1, alignItems: 'flex-start', marginEnd: calcWidth(10) },
  title: {
    marginBottom: calcHeight(2),
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s16,
  },
});

const tile = StyleSheet.create({
  body: { minHeight: calcWidth(100), justifyContent: 'center' },
  icon: {},
  texts: { alignItems: 'center', alignSelf: 'stretch' },
  title: { marginTop: calcHeight(10), fontSize: fontSizes.s12, textAlign: 'center' },
});
