import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { fieldLook } from '@/ui/form/fieldLook';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { LONGEST_NAME } from '../name_quiz/nameLimits';

export const renameQuizInputDataSet = { cy: 'rename-quiz-input' };

interface Props {
  name: string;
  onRename: (name: string) => void;
}

export function QuizNameInput({ name, onRename }: Props) {
  const { t } = useTranslation();
  const [isFocused, setIsFocused] = useState(false);
  return (
    <Input
      accessibilityLabel={t('createQuizStack.nameYourQuiz.headerTitle')}
      dataSet={renameQuizInputDataSet}
      enterKeyHint="done"
      onBlur={() => setIsFocused(false)}
      onChangeText={text => {
        if (text.length <= LONGEST_NAME && text !== name) onRename(text);
      }}
      onFocus={() => setIsFocused(true)}
      placeholder={t('createQuizStack.nameYourQuiz.headerTitle')}
      placeholderTextColor={tones.secondaryText}
      style={[styles.input, isFocused && [styles.focused, fieldLook.focused]]}
      testID={renameQuizInputDataSet.cy}
      value={name}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    width: calcWidth(300),
    maxWidth: '100%',
    height: calcHeight(46),
    marginVertical: calcHeight(16),
    paddingVertical: 0,
    paddingHorizontal: calcWidth(12),
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: radii.pill,
    backgroundColor: colors.white,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s18,
    textAlign: 'center',
  },
  focused: { borderColor: colors.primaryBlue },
});
