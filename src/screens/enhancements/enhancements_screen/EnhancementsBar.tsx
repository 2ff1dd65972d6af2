import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Languages from 'lucide-react-native/icons/languages';
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { BackArrowIcon } from '@/ui/headers/BackArrowIcon';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';

interface Props {
  isEdit: boolean;
  /** For the save, or for subtitles in the chosen language. */
  isWaiting: boolean;
  onNext: () => void;
  /** While the lines are being read: the language, and the way back to the whole picture. */
  editing?: { language: string; onLanguagePress: () => void; onDone: () => void };
}

const aiEnhancementsContinueBtnDataSet = { cy: 'introEnhancements-continue-btn' };

export function EnhancementsBar({ isEdit, isWaiting, onNext, editing }: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  if (editing) {
    return (
      <View style={styles.bar}>
        <Touchable
          accessibilityLabel={`${t('vesksMagic.chooseLanguage')}: ${editing.language}`}
          onPress={editing.onLanguagePress}
          style={styles.language}
        >
          <Languages size={20} strokeWidth={1.75} color={colors.white} />
          <Text numberOfLines={1} style={styles.languageText}>
            {editing.language}
          </Text>
          <ChevronDown size={18} color={colors.white} />
        </Touchable>
        <GenericButton
          content={t('vesksMagic.buttons.done')}
          onPress={editing.onDone}
          width={96}
          style={styles.action}
        />
      </View>
    );
  }
  return (
    <View style={styles.bar}>
      <Touchable
        accessibilityLabel={t('buttons.back')}
        onPress={() => navigation.goBack()}
        style={styles.back}
      >
        <Mirrored>
          <BackArrowIcon fill={colors.white} width={calcWidth(40)} height={calcWidth(40)} />
        </Mirrored>
      </Touchable>
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        Vesks AI
      </Text>
      <GenericButton
        content={t(isEdit ? 'common.Save' : 'common.Continue')}
        dataSet={aiEnhancementsContinueBtnDataSet}
        isLoading={isWaiting}
        onPress={onNext}
        width={110}
        style={styles.action}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: calcWidth(16),
  },
  back: { borderRadius: radii.pill, backgroundColor: tones.stage },
  title: {
    flex: 1,
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s18,
    textAlign: 'center',
  },
  action: { height: 40 },
  language: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    paddingHorizontal: 14,
    borderRadius: radii.pill,
    backgroundColor: colors.gray12,
  },
  languageText: { flexShrink: 1, color: colors.white, fontSize: fontSizes.s15 },
});
