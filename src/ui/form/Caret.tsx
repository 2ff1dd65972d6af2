import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scale1 } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

const BLINK_MS = 500;

/** Blinks where the next character goes. */
export function Caret() {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setInterval(() => setIsShown(shown => !shown), BLINK_MS);
    return () => clearInterval(timer);
  }, []);
  return <View style={[styles.caret, !isShown && styles.hidden]} />;
}

const styles = StyleSheet.create({
  caret: { width: 2, height: scale1(26), borderRadius: 1, backgroundColor: colors.primaryBlue },
  hidden: { opacity: 0 },
});
