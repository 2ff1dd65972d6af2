import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Trash2 from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';

interface Props {
  uri?: string | null;
  disabled: boolean;
  onReplace: () => void;
  onDelete?: () => void;
}

/** The image of a question. A tap on it shows what can be done with it. */
export function MediaImage({ uri, disabled, onReplace, onDelete }: Props) {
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
