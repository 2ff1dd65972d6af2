import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { QuestionnaireOption } from '@/data/accounts/questionnaire/questionnaireRecords';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { Icon } from './Icon';

/** Below this window width two wide tiles don't stand side by side. */
const WIDE_WINDOW = 480;

interface Props {
  option: QuestionnaireOption;
  isMultiSelect: boolean;
  isSelected: boolean;
  onPress: () => void;
}

export function OptionTile({ option, isMultiSelect, isSelected, onPress }: Props) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const { icon, icon_selected = icon } = option;
  return (
    <Touchable
      role={isMultiSelect ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      onPress={onPress}
      hoveredStyle={styles.pointedAt}
      dataSet={{ cy: `questionnaire-option-${option.id}` }}
      style={[
        styles.tile,
        isWeb && width >= WIDE_WINDOW && styles.wide,
        isSelected && styles.selected,
      ]}
    >
      {/* Both are loaded at once: a press must not wait for its picture. */}
      <View>
        <View style={isSelected && styles.unseen}>
          <Icon uri={icon} />
        </View>
        <View style={[StyleSheet.absoluteFill, !isSelected && styles.unseen]}>
          <Icon uri={icon_selected} />
        </View>
      </View>
      <Text
        numberOfLines={2}
        style={[styles.label, !icon && styles.alone, isSelected && styles.selectedLabel]}
      >
        {t(option.label)}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: calcWidth(143),
    height: calcWidth(90),
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: colors.lightGray7,
    borderRadius: 10,
    backgroundColor: colors.white,
    ...shadows.raised,
  },
  wide: { width: 170 },
  unseen: { opacity: 0 },
  // Darker, the tile under the resting mouse would look chosen on each new question.
  pointedAt: { borderColor: colors.primaryBlue },
  selected: { backgroundColor: colors.primaryBlue, borderColor: colors.primaryBlue },
  label: { textAlign: 'center' },
  // Without a picture the word carries the tile.
  alone: { fontFamily: fontFamilies.GilroyMedium },
  selectedLabel: { color: colors.white },
});
