import Check from 'lucide-react-native/icons/check';
import { StyleSheet } from 'react-native';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import type { DataSet } from '../../../../types/data_set';

/** Fingers are as large on small phones. */
export const CHOICE_HEIGHT = isWeb ? 40 : 48;
/** Above the first line; it scrolls away with the lines. */
const SPACE_ABOVE = calcHeight(isWeb ? 10 : 6);

/** Of a panel that shows so many lines without scrolling. */
export const heightOfChoices = (count: number) => count * CHOICE_HEIGHT + 2 * SPACE_ABOVE;

export const choiceStyles = StyleSheet.create({
  // One by one: lists in a browser know no others.
  list: { paddingTop: SPACE_ABOVE, paddingBottom: SPACE_ABOVE, paddingLeft: 8, paddingRight: 8 },
});

interface Props {
  text: string;
  isActive: boolean;
  onPress: () => void;
  dataSet?: DataSet;
}

/** One line of a panel in which one of several things is chosen. */
export function Choice({ text, isActive, onPress, dataSet }: Props) {
  const isInMenu = useIsWideWindow();
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isActive}
      dataSet={dataSet}
      onPress={onPress}
      style={[styles.line, isInMenu && styles.menuLine]}
    >
      <Text numberOfLines={1} style={[styles.text, isInMenu && styles.menuText]}>
        {text}
      </Text>
      {isActive && <Check color={colors.primaryBlue} size={18} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    height: CHOICE_HEIGHT,
    paddingHorizontal: calcWidth(24),
    // The list would cut off a ring around the line.
    outlineOffset: -4,
    borderRadius: 12,
  },
  menuLine: {
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  text: {
    flexShrink: 1,
    color: colors.primaryBlue,
    fontFamily: fontFamilies.Arimo,
    fontSize: fontSizes.s14,
    textAlign: 'center',
  },
  menuText: { textAlign: 'auto' },
});
