import { StyleSheet, View, type ViewProps } from 'react-native';
import { inBrowser } from '@/platform/os';

/** A part of the screen that is never mirrored: pictures, and times of videos. */
export const LeftToRight = ({ style, ...props }: ViewProps) => (
  <View {...(inBrowser && { dir: 'ltr' })} {...props} style={[styles.native, style]} />
);

const styles = StyleSheet.create({ native: inBrowser ? {} : { direction: 'ltr' } });
