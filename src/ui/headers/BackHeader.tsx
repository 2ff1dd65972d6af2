import { StyleSheet } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { Back, type BackProps } from './Back';

/** `Back` with the space that the header of a stack navigator needs beside it. */
export function BackHeader(props: Omit<BackProps, 'style'>) {
  return <Back {...props} style={styles.spaced} />;
}

const styles = StyleSheet.create({ spaced: { paddingHorizontal: calcWidth(11) } });
