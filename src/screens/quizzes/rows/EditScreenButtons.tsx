import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { circle, colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

const editScreenButtonDataSet = { cy: 'edit-screen-button' };

interface ScreenButton {
  icon: LucideIcon;
  title: string;
  onPress: () => void;
}

export const EditScreenButtons = ({ buttons }: { buttons: ScreenButton[] }) => (
  <View style={styles.line}>
    {buttons.map(button => (
      <EditScreenButton key={button.title} {...button} />
    ))}
  </View>
);

const EditScreenButton = ({ icon: Icon, title, onPress }: ScreenButton) => (
  <Touchable
    accessibilityLabel={title}
    dataSet={editScreenButtonDataSet}
    onPress={onPress}
    style={styles.button}
  >
    <View style={styles.circle}>
      <Icon color={colors.primaryBlue} size={calcWidth(24)} />
    </View>
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  line: {
    alignSelf: 'center',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    width: '100%',
    maxWidth: calcWidth(385),
  },
  button: { alignItems: 'center', gap: 6, maxWidth: '45%' },
  circle: {
    ...circle(calcWidth(60)),
    borderWidth: 1,
    borderColor: tones.line,
    backgroundColor: colors.white,
  },
  title: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s13,
  },
});
