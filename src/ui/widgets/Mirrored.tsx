import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';

/** Turns a drawing that points somewhere round where the text runs from right to left. */
export function Mirrored({ children }: { children: ReactNode }) {
  return <View style={getIsRtl() && styles.mirrored}>{children}</View>;
}

const styles = StyleSheet.create({ mirrored: { transform: [{ scaleX: -1 }] } });
