import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { supportChat } from '@/core/tracking/supportChat';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { QuestionBubbleIcon } from '@/ui/brand/QuestionBubbleIcon';

interface Props {
  onReadMorePress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Two ways to more help: an explainer, or somebody to write to. */
export function SupportBlock({ onReadMorePress, style }: Props) {
  const { t } = useTranslation();
  const contact = () => void supportChat.showNewMessage(t('googleSlides.intercom'));
  return (
    <View style={[styles.block, style]}>
      <QuestionBubbleIcon width={calcWidth(39)} height={calcWidth(39)} />
      <View style={styles.texts}>
        <Text style={styles.title}>{t('support.title')}</Text>
        <View style={styles.line}>
          <Touchable accessibilityRole="link" onPress={onReadMorePress}>
            <Text style={styles.link}>{t('support.readMore')}</Text>
          </Touchable>
          <Text style={styles.text}>{t('support.or')}</Text>
          <Touchable accessibilityRole="link" onPress={contact}>
            <Text style={styles.link}>{t('support.contact')}</Text>
          </Touchable>
        </View>
      </View>
    </View>
  );
}

const text = { fontSize: fontSizes.s15, lineHeight: 1.45 * fontSizes.s15 };

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcWidth(10),
    maxWidth: '100%',
    minHeight: calcHeight(64),
  },
  texts: { flexShrink: 1 },
  title: { ...text, fontFamily: fontFamilies.GilroyMedium },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 5 },
  text,
  link: { ...text, color: colors.primaryBlue, fontFamily: fontFamilies.GilroyMedium },
});
