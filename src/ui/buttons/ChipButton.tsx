import { StyleSheet } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { GenericButton, type GenericButtonProps } from './GenericButton';

/** A small coloured button for one word. */
export const ChipButton = ({ color, style, ...props }: GenericButtonProps) => (
  <GenericButton backgroundColor={color} style={[styles.chip, style]} {...props} />
);

const styles = StyleSheet.create({
  chip: { width: 'auto', height: calcHeight(47), paddingHorizontal: calcWidth(24) },
});
