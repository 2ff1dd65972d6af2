import { memo, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import type { TimedSubtitlesLine } from '@/shared/media/players/formatSubtitles';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { GrowingInput } from '@/ui/text/GrowingInput';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';

const LINE_MARGIN = 12;

interface Props {
  line: TimedSubtitlesLine;
  isCurrent: boolean;
  isEdited: boolean;
  /** Its last save has failed. */
  isUnsaved: boolean;
  onSelect: (line: TimedSubtitlesLine) => void;
  onChange: (line: TimedSubtitlesLine) => void;
  onSave: (line: TimedSubtitlesLine) => void;
}

/** One line of the subtitles. Its text can be corrected, its time can't. */
export const LineCard = memo(function LineCard({
  line,
  isCurrent,
  isEdited,
  isUnsaved,
  onSelect,
  onChange,
  onSave,
}: Props) {
  const { t } = useTranslation();
  const save = () => onSave(line);
  // A field that vanishes does not tell that it was left.
  const leave = useEffectEvent(save);
  useEffect(() => () => leave(), []);

  const select = () => onSelect(line);
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={select}
      style={[styles.card, isCurrent && styles.current]}
      testID="subtitle-line"
    >
      <GrowingInput
        accessibilityLabel={`${line.startTimeText} – ${line.endTimeText}`}
        autoCorrect={false}
        value={line.line}
        onChangeText={text => onChange({ ...line, line: text })}
        onFocus={select}
        onBlur={save}
        style={styles.text}
      />
      <View style={styles.footer}>
        <Text style={styles.time}>
          {line.startTimeText} - {line.endTimeText}
        </Text>
        {isUnsaved ? (
          <Text role="alert" style={styles.unsaved}>
            {t('enhancements.notSaved')}
          </Text>
        ) : (
          isEdited && <Text style={styles.edited}>{t('enhancements.edited')}</Text>
        )}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: {
    marginTop: calcHeight(LINE_MARGIN),
    marginHorizontal: calcWidth(16),
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...createShadow({ distance: 10, offset: [0, 2] }),
  },
  current: { borderColor: colors.primaryBlue },
  text: { color: colors.text, fontSize: fontSizes.s18, lineHeight: 1.4 * fontSizes.s18 },
  footer: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, marginTop: 6 },
  time: { color: tones.secondaryText, fontSize: fontSizes.s13, fontVariant: ['tabular-nums'] },
  edited: { color: colors.primaryBlue, fontSize: fontSizes.s13 },
  unsaved: { color: tones.danger, fontSize: fontSizes.s13 },
});
