import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { EShareMode } from '@/data/content/records/shareMode';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { circle, colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { getShareModeTexts, type ShareModeOptionEntry } from './shareModeOptions';

const changeSharingModeDataSet = { cy: 'change-sharing-mode-button' };

interface Props {
  option: ShareModeOptionEntry;
  isSelected: boolean;
  onPress: (mode: EShareMode) => void;
  /** A card of the full-screen list; without it an entry of the sheet's. */
  isCard?: boolean;
  children?: ReactNode;
}

/** One answer to "who can view it". */
export function ShareModeOption({ option, isSelected, onPress, isCard, children }: Props) {
  const { t } = useTranslation();
  const texts = getShareModeTexts(option.type)!;
  const color = isSelected ? colors.primaryBlue : tones.secondaryText;
  return (
    <View style={[styles.option, isCard && styles.card, isSelected && styles.selected]}>
      <Touchable
        accessibilityRole="radio"
        aria-checked={isSelected}
        accessibilityLabel={`${t(texts.title)}. ${t(texts.description)}`}
        dataSet={changeSharingModeDataSet}
        onPress={() => onPress(option.type)}
        style={styles.line}
      >
        {!isCard && <option.Icon size={calcWidth(24)} color={color} strokeWidth={1.75} />}
        <View style={styles.texts}>
          <Text style={styles.title}>{t(texts.title)}</Text>
          <Text style={styles.description}>{t(texts.description)}</Text>
        </View>
        <View style={[styles.radio, isSelected && styles.radioOn]}>
          {isSelected && <View style={styles.dot} />}
        </View>
      </Touchable>
      {children}
    </View>
  );
}

const RADIO = calcWidth(20);

const styles = StyleSheet.create({
  option: { borderRadius: radii.card, backgroundColor: colors.white },
  card: {
    borderWidth: 1,
    borderColor: tones.line,
  },
  selected: { backgroundColor: colors.gray26 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(14),
    padding: calcWidth(16),
    borderRadius: radii.card,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s16 },
  description: {
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    lineHeight: 1.4 * fontSizes.s13,
  },
  radio: { ...circle(RADIO), borderWidth: 1.5, borderColor: colors.gray20 },
  radioOn: { borderColor: colors.primaryBlue },
  dot: {
    width: RADIO / 2,
    height: RADIO / 2,
    borderRadius: RADIO / 4,
    backgroundColor: colors.primaryBlue,
  },
});
