import { useEffect, useRef, type ComponentRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { QuestionnaireQuestion } from '@/data/accounts/questionnaire/questionnaireRecords';
import { inBrowser } from '@/platform/os';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, colors, tones } from '@/ui/theme/theme';

export function QuestionTexts({ question }: { question: QuestionnaireQuestion }) {
  const { t } = useTranslation();
  const texts = useRef<ComponentRef<typeof View>>(null);
  // The pressed answer has gone with its question: the keyboard goes on from here.
  useEffect(() => {
    if (inBrowser) texts.current?.focus();
  }, []);
  return (
    <View ref={texts} tabIndex={-1} style={styles.texts}>
      {!!question.description && <Text style={styles.description}>{t(question.description)}</Text>}
      <Text accessibilityRole="header" style={styles.title}>
        {t(question.title)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: {
    gap: 8,
    marginTop: 8,
    marginBottom: 20,
    paddingHorizontal: 12,
    ...(inBrowser && ({ outlineStyle: 'none' } as unknown as ViewStyle)),
  },
  description: { color: tones.secondaryText, fontSize: fontSizes.s14, textAlign: 'center' },
  title: {
    color: colors.text,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s22,
    textAlign: 'center',
  },
});
