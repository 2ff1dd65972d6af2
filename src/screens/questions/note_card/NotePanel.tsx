import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { SummaryCard } from '@/data/content/records/veskRecords';
import { fontTypes, getFontFamily } from '@/data/content/summary/getFontFamily';
import { summaryCardColors } from '@/data/content/summary/summaryCardColors';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, theme } from '@/ui/theme/theme';
import { ColorDot } from './ColorDot';
import { EditableProp } from './NoteToolStrip';

interface Props {
  editableProp?: EditableProp;
  /** The card in front. */
  note?: SummaryCard;
  onChange: (note: SummaryCard) => void;
}

/** The colours or fonts to choose from. */
export function NotePanel({ editableProp, note, onChange }: Props) {
  const { t } = useTranslation();
  if (!note || editableProp === undefined) return <View style={styles.panel} />;
  return (
    <View role="radiogroup" style={styles.panel}>
      {editableProp === EditableProp.color
        ? summaryCardColors.map(({ cardColor }, index) => (
            <Touchable
              key={cardColor}
              accessibilityRole="radio"
              accessibilityLabel={t('addSummaryNotes.colorNumber', { number: index + 1 })}
              aria-checked={note.color === cardColor}
              onPress={() => onChange({ ...note, color: cardColor })}
              style={styles.color}
            >
              <ColorDot cardColor={cardColor} isChosen={note.color === cardColor} />
            </Touchable>
          ))
        : fontTypes.map(font => (
            <Touchable
              key={font}
              accessibilityRole="radio"
              accessibilityLabel={t(`addSummaryNotes.fonts.${font}`)}
              aria-checked={note.font === font}
              onPress={() => onChange({ ...note, font })}
              style={[styles.font, note.font === font && styles.chosenFont]}
            >
              <Text style={[styles.word, { fontFamily: getFontFamily(theme, font) }]}>
                {t('addSummaryNotes.fontButton')}
              </Text>
            </Touchable>
          ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcWidth(2),
  },
  color: {
    width: calcWidth(40),
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
  },
  font: {
    minWidth: 88,
    height: 44,
    marginHorizontal: 4,
    paddingHorizontal: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: radii.pill,
    borderColor: 'transparent',
  },
  chosenFont: { borderColor: colors.primaryBlue, backgroundColor: colors.lightBlue },
  word: { fontSize: fontSizes.s20 },
});
