import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '../text/Text';
import { colors, fontFamilies } from '../theme/theme';

interface Props {
  name: string;
  /** Behind white components a white frame would hide their edges. */
  tinted?: boolean;
  /** Lays out what the frame holds: a wrapping row unless told otherwise. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A frame of the gallery: the state's name above the component. */
export function Example({ name, tinted, style, children }: Props) {
  return (
    <View style={styles.example} testID={`example: ${name}`}>
      <Text style={styles.name}>{name}</Text>
      <View style={[styles.frame, tinted && styles.tinted, style]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  example: { marginBottom: 24 },
  name: {
    color: colors.gray13,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 13,
    marginBottom: 8,
  },
  frame: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.lightGray7,
    backgroundColor: colors.white,
  },
  tinted: { backgroundColor: colors.overviewBackground },
});
