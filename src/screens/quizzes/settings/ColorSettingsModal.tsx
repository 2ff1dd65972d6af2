import Plus from 'lucide-react-native/icons/plus';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { TextIn } from '@/core/texts/textKey';
import { updateQuizColorSettings } from '@/data/content/playlists/playlistActions';
import { quizSettingsSelector } from '@/data/content/playlists/playlistSelectors';
import { CircleButton, EButtonIcon } from '@/ui/buttons/CircleButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones, circle, radii } from '@/ui/theme/theme';
import { backgroundColors, questionColors } from './quizColors';
import { QuizLook } from './QuizLook';
import { SwatchStrip } from './SwatchStrip';
import type { useQuizBackground } from './useQuizBackground';

interface Props {
  isVisible: boolean;
  closeModal: () => void;
  background: ReturnType<typeof useQuizBackground>;
}

/** What a quiz looks like: its picture or colour, and the colour of its questions. */
export function ColorSettingsModal({ isVisible, closeModal, background }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const settings = useSelector(quizSettingsSelector);
  const backgroundColor = settings?.background_color ?? '';
  const questionColor = settings?.question_color ?? '';
  const text = (key: TextIn<'createQuizStack.quizSettings'>) =>
    t(`createQuizStack.quizSettings.${key}`);
  const { uri, hasImage, isUploading } = background;

  return (
    <>
      <Sheet
        isVisible={isVisible}
        label={text('colorSettings')}
        menuWidth={440}
        onClose={closeModal}
        style={styles.sheet}
        withGrip={false}
      >
        <View style={styles.header}>
          <View style={styles.balance} />
          <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {text('colorSettings')}
          </Text>
          <CircleButton icon={EButtonIcon.CLOSE} onPress={closeModal} />
        </View>
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <QuizLook
            backgroundColor={backgroundColor}
            image={hasImage ? uri : undefined}
            questionColor={questionColor}
          />
          <View role="radiogroup" style={styles.kinds}>
            <KindOption
              isChosen={hasImage}
              label={text('backgroundImage')}
              onChoose={() => background.setHasImage(true)}
            />
            <Touchable
              accessibilityLabel={text('chooseImage')}
              disabled={isUploading}
              onPress={background.choose}
              style={styles.image}
            >
              {uri ? (
                <Picture uri={uri} />
              ) : (
                <Plus color={colors.primaryBlue} size={calcWidth(24)} />
              )}
              {isUploading && (
                <View style={styles.uploading}>
                  <ActivityIndicator color={colors.white} />
                </View>
              )}
            </Touchable>
            <KindOption
              isChosen={!hasImage}
              label={text('backgroundColor')}
              onChoose={() => background.setHasImage(false)}
            />
            <SwatchStrip
              activeColor={backgroundColor}
              colors={backgroundColors}
              label={text('backgroundColor')}
              setColor={color => dispatch(updateQuizColorSettings('background_color', color))}
            />
          </View>
          <View style={styles.question}>
            <Text style={styles.caption}>{text('questionColor')}</Text>
            <SwatchStrip
              activeColor={questionColor}
              colors={questionColors}
              label={text('questionColor')}
              setColor={color => dispatch(updateQuizColorSettings('question_color', color))}
            />
          </View>
        </ScrollView>
      </Sheet>
      {background.dialogs}
    </>
  );
}

const IMAGE = calcWidth(64);

interface KindOptionProps {
  label: string;
  isChosen: boolean;
  onChoose: () => void;
}

const KindOption = ({ label, isChosen, onChoose }: KindOptionProps) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={isChosen}
    onPress={onChoose}
    style={styles.option}
  >
    <View style={[styles.ring, isChosen && styles.chosen]}>
      {isChosen && <View style={styles.dot} />}
    </View>
    <Text numberOfLines={2} style={styles.label}>
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  sheet: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480,
    maxHeight: '92%',
    ...shadows.floating,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 16,
  },
  balance: { width: calcWidth(40) },
  title: { flexShrink: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18 },
  content: { gap: 20, paddingHorizontal: 24, paddingBottom: 24 },
  kinds: { gap: 14 },
  image: {
    width: IMAGE,
    height: IMAGE,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 6,
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: 12,
    backgroundColor: colors.gray26,
    overflow: 'hidden',
  },
  uploading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.transparentBlack2,
  },
  question: { gap: 14, paddingTop: 20, borderTopWidth: 1, borderTopColor: tones.line },
  caption: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s15 },
  option: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: '100%',
    borderRadius: radii.small,
  },
  ring: { ...circle(22), borderWidth: 1.5, borderColor: colors.darkGray11 },
  chosen: { borderColor: colors.primaryBlue },
  dot: { width: 12, height: 12, borderRadius: radii.pill, backgroundColor: colors.primaryBlue },
  label: { flexShrink: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s15 },
});
