import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

const modalButtonDataSet = { cy: 'modal-button' };

interface Props {
  text: string;
  action?: () => void;
  /** It takes something away. */
  bottomButton?: boolean;
  /** It stands in a small menu, not in a sheet. */
  isMenu?: boolean;
}

export const ModalButton = ({ text, action, bottomButton = false, isMenu = false }: Props) => (
  <Touchable
    dataSet={modalButtonDataSet}
    hitSlop={0}
    onPress={() => action?.()}
    style={[styles.band, isMenu && styles.entry]}
  >
    <Text numberOfLines={1} style={[styles.text, bottomButton && styles.dangerous]}>
      {text}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  band: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: colors.lightGray24,
    // The group would cut off a ring around the band.
    outlineOffset: -4,
  },
  entry: { height: 44, alignItems: 'flex-start', backgroundColor: colors.white },
  text: {
    color: colors.darkGray6,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    textAlign: 'center',
  },
  dangerous: { color: tones.danger },
});
