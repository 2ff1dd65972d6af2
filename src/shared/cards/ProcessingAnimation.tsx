import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type DimensionValue } from 'react-native';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { IntroProcessingAnimation } from './IntroProcessingAnimation';

interface Props {
  backgroundImageUri?: string | null;
  /** In points, scaled by the caller. */
  width?: DimensionValue;
  height?: DimensionValue;
  /** Of the black ground, from 0 to 1. */
  bgOpacity?: number;
}

/** Says that the server still works on a video. */
export function ProcessingAnimation({
  backgroundImageUri,
  width = calcWidth(169),
  height = calcWidth(300),
  bgOpacity = 0.8,
}: Props) {
  const { t } = useTranslation();
  return (
    <View style={[styles.box, { width, height }]} testID="processing-animation">
      {!!backgroundImageUri && <Picture uri={backgroundImageUri} />}
      <View style={styles.front}>
        <View style={[styles.ground, { opacity: bgOpacity }]} />
        <IntroProcessingAnimation />
        <Text style={styles.text}>{t('editMain.sections.processing')}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 5 },
  front: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    borderRadius: 12,
    overflow: 'hidden',
  },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: colors.black },
  text: {
    paddingVertical: calcWidth(6),
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s14,
    textAlign: 'center',
  },
});
