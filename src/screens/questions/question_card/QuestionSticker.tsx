import ImagePlus from 'lucide-react-native/icons/image-plus';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View, type ViewStyle, Image } from 'react-native';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Trash2 from 'lucide-react-native/icons/trash-2';
import { inBrowser, isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import type { InputRef } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { GrowingInput } from '@/ui/text/GrowingInput';

interface Props {
  text: string;
  placeholder: string;
  onChangeText: (text: string) => void;
  /** The words are the AI's: typing replaces them. */
  isProposed?: boolean;
  /** In letters. */
  leastText: number;
  disabled?: boolean;
  color?: string;
  /** Design height that the card has at least. */
  height?: number;
  mediaURI?: string | null;
  onAddImage: () => void;
  onDeleteImage?: () => void;
}

const MOST_CHARACTERS = 150;

/** The note on which the creator writes the question, with its image. */
export function QuestionSticker({
  text,
  placeholder,
  onChangeText,
  isProposed = false,
  leastText,
  disabled = false,
  color = colors.orangeSticky,
  height = 288,
  mediaURI,
  onAddImage,
  onDeleteImage,
}: Props) {
  const { t } = useTranslation();
  const input = useRef<InputRef>(null);
  const [isFocused, setIsFocused] = useState(false);
  return (
    <Pressable
      // A larger target for the field, nothing of its own.
      accessible={false}
      tabIndex={-1}
      onPress={() => input.current?.focus()}
      style={[
        styles.card,
        {
          minHeight: calcHeight(height),
          borderColor: isFocused ? colors.primaryBlue : color,
          backgroundColor: color,
        },
      ]}
    >
      <View style={styles.field}>
        <GrowingInput
          ref={input}
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          placeholderTextColor={tones.secondaryText}
          dataSet={questionInputValueDataSet}
          value={text}
          maxLength={MOST_CHARACTERS}
          editable={!disabled}
          // On phones the keyboard would hide the answers of a question that is written already.
          autoFocus={isWeb || !text}
          onChangeText={onChangeText}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          selectTextOnFocus={isProposed}
          style={styles.text}
        />
      </View>
      <MediaImage
        uri={mediaURI}
        disabled={disabled}
        onReplace={onAddImage}
        onDelete={onDeleteImage}
      />
      <View style={styles.footer}>
        <Text style={styles.counter}>
          {text !== '' && text.length < leastText
            ? t('common.atLeastLetters', { least: leastText })
            : `${text.length} / ${MOST_CHARACTERS}`}
        </Text>
        <Touchable
          accessibilityLabel={t('addQuestion.addImage')}
          disabled={disabled}
          onPress={onAddImage}
          style={styles.addImage}
        >
          <ImagePlus size={24} strokeWidth={1.75} color={colors.darkPrimary} />
        </Touchable>
      </View>
    </Pressable>
  );
}

const typing = (inBrowser ? { cursor: 'text' } : undefined) as ViewStyle | undefined;

const questionInputValueDataSet = { cy: 'QuestionSticker-input' };

interface MediaImageProps {
  uri?: string | null;
  disabled: boolean;
  onReplace: () => void;
  onDelete?: () => void;
}

/** The image of a question. A tap on it shows what can be done with it. */
function MediaImage({ uri, disabled, onReplace, onDelete }: MediaImageProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  if (!uri) return null;

  const act = (action: () => void) => () => {
    action();
    setIsOpen(false);
  };
  return (
    <View style={styles.box}>
      <Image
        accessibilityLabel={t('addQuestion.image')}
        source={{ uri }}
        resizeMode="cover"
        style={styles.image}
      />
      <Touchable
        accessibilityLabel={t('addQuestion.imageOptions')}
        aria-expanded={isOpen}
        disabled={disabled}
        hitSlop={0}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.over}
      />
      {isOpen && (
        <View style={[styles.over, styles.dark, styles.actions]}>
          <Touchable style={styles.action} onPress={act(onReplace)}>
            <RefreshCw size={22} color={colors.white} />
            <Text style={styles.label}>{t('addQuestion.replaceImage')}</Text>
          </Touchable>
          {onDelete && (
            <>
              <View style={styles.line} />
              <Touchable style={styles.action} onPress={act(onDelete)}>
                <Trash2 size={22} color={colors.white} />
                <Text style={styles.label}>{t('addQuestion.deleteImage')}</Text>
              </Touchable>
            </>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    gap: calcHeight(12),
    paddingTop: calcHeight(20),
    paddingBottom: calcHeight(8),
    paddingHorizontal: calcWidth(20),
    borderWidth: 1.5,
    borderRadius: radii.card,
    ...shadows.raised,
    ...typing,
  },
  field: { flexGrow: 1 },
  text: {
    color: colors.darkPrimary,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s20,
    lineHeight: 1.4 * fontSizes.s20,
  },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  counter: { color: tones.secondaryText, fontSize: fontSizes.s12 },
  addImage: {
    width: 40,
    height: 40,
    marginEnd: -8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
  },
  box: {
    height: calcHeight(220),
    borderRadius: radii.card,
    backgroundColor: colors.transparentBlack,
    overflow: 'hidden',
  },
  image: { width: '100%', height: '100%' },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  dark: { backgroundColor: colors.transparentBlack2 },
  // Beside the actions a tap closes them.
  actions: { pointerEvents: 'box-none' },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  label: { color: colors.white, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s15 },
  line: { width: calcWidth(140), height: 1, backgroundColor: colors.white, opacity: 0.5 },
});
