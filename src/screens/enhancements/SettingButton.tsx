import PencilLine from 'lucide-react-native/icons/pencil-line';
import { memo, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Switch } from '@/ui/form/Switch';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';

interface Props {
  enabled: boolean;
  title: string;
  /** The chosen option, in brackets after the title. */
  subtitle?: string;
  /** Why it can't be used. */
  disabledDescription?: string;
  disabled?: boolean;
  isLoading?: boolean;
  icon: ReactNode;
  /** With it a pencil stands before the switch. */
  onEdit?: () => void;
  editLabel?: string;
  onSwitchPress: () => void;
  testID?: string;
}

/** One choice beside the playing intro. */
export const SettingButton = memo(function SettingButton({
  enabled,
  title,
  subtitle,
  disabledDescription,
  disabled = false,
  isLoading = false,
  icon,
  onEdit,
  editLabel,
  onSwitchPress,
  testID,
}: Props) {
  const isOff = disabled && !isLoading;
  return (
    <View testID={testID} style={styles.pill}>
      <View style={[styles.icon, enabled && styles.on, isOff && styles.pale]}>{icon}</View>
      <View style={[styles.texts, isOff && styles.pale]}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
          {!!subtitle && <Text style={styles.subtitle}> ({subtitle})</Text>}
        </Text>
        {isOff && !!disabledDescription && (
          <Text numberOfLines={2} style={styles.description}>
            {disabledDescription}
          </Text>
        )}
      </View>
      {isLoading && <ActivityIndicator color={colors.white} />}
      {!isLoading && !disabled && (
        <>
          {onEdit && (
            <Touchable accessibilityLabel={editLabel} onPress={onEdit} style={styles.edit}>
              <PencilLine size={22} strokeWidth={1.75} color={colors.white} />
            </Touchable>
          )}
          <Switch isOn={enabled} label={title} onToggle={onSwitchPress} offColor={colors.gray1} />
        </>
      )}
    </View>
  );
});

const HEIGHT = 56;

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(10),
    minHeight: HEIGHT,
    paddingVertical: 5,
    paddingStart: 5,
    paddingEnd: calcWidth(14),
    borderRadius: radii.pill,
    backgroundColor: colors.gray12,
  },
  icon: {
    width: HEIGHT - 10,
    height: HEIGHT - 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.transparentBlack,
  },
  on: { backgroundColor: colors.primaryBlue },
  pale: { opacity: 0.55 },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.white, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s15 },
  subtitle: { color: colors.lightGray38, fontSize: fontSizes.s13 },
  description: { color: colors.white, fontSize: fontSizes.s12 },
  edit: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
  },
});
