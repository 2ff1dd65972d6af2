import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { TextKey } from '@/core/texts/textKey';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { Picture } from '@/ui/picture/Picture';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  image: string;
  /** Key of the caption. */
  label?: TextKey;
  /** Without it the tile can't be pressed. */
  onPress?: () => void;
}

export function ElementsPanelItem({ image, label, onPress }: Props) {
  const { t } = useTranslation();
  const content = (
    <>
      <View style={styles.picture}>
        <Picture uri={image} />
      </View>
      {!!label && (
        <Text numberOfLines={2} style={styles.label}>
          {t(label)}
        </Text>
      )}
    </>
  );
  if (!onPress) return <View style={styles.tile}>{content}</View>;
  return (
    <Touchable onPress={onPress} style={styles.tile}>
      {content}
    </Touchable>
  );
}

const [WIDTH, PICTURE_HEIGHT, HEIGHT] = isWeb ? [109, 154, 204] : [102, 141, 187];

const styles = StyleSheet.create({
  // Three find room in narrow windows.
  tile: { width: calcWidth(WIDTH), maxWidth: '30%', height: calcHeight(HEIGHT), borderRadius: 18 },
  picture: {
    height: calcHeight(PICTURE_HEIGHT),
    borderRadius: 18,
    backgroundColor: colors.lightGray3,
    overflow: 'hidden',
    ...createShadow({ distance: 8, offset: [0, 3] }),
  },
  label: {
    marginTop: calcHeight(8),
    fontFamily: fontFamilies.ArimoBold,
    fontSize: fontSizes.s12,
    textAlign: 'center',
  },
});
