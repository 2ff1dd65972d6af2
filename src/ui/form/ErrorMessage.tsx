import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { tones } from '@/ui/theme/theme';
import { CustomText } from '@/ui/widgets/CustomText';

const SHOWN_MS = 3500;

interface Props {
  msg: string;
  /** Asked for when the message has been shown long enough. */
  cleanMsg?: () => void;
}

/** One line for an error, which keeps its height while there is none. */
export function ErrorMessage({ msg, cleanMsg }: Props) {
  // Callers pass a new function at every render: only a new message may start the wait anew.
  const clean = useRef(cleanMsg);
  useEffect(() => {
    clean.current = cleanMsg;
  });
  useEffect(() => {
    const timer = setTimeout(() => clean.current?.(), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [msg]);

  return (
    <CustomText role="alert" style={styles.message}>
      {msg || ' '}
    </CustomText>
  );
}

const styles = StyleSheet.create({ message: { color: tones.danger, textAlign: 'center' } });
