import { useRef, type ComponentRef } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { elementOf } from '@/platform/page/elementOf';
import { videoDurationSeletor } from '@/data/video_editor/videoEditorSelectors';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { LeftToRight } from '@/ui/widgets/LeftToRight';
import { useFollowPlayhead } from '../edits/useFollowPlayhead';
import { editorTones } from '../kit/editorTones';
import { formatSeconds } from './formatSeconds';

/** Where the playhead is, and how long the film is. */
export function PlayheadTime() {
  const now = useRef<ComponentRef<typeof Text>>(null);
  const duration = useSelector(videoDurationSeletor) ?? 0;
  useFollowPlayhead(seconds => {
    const element = elementOf(now.current);
    const text = formatSeconds(seconds);
    // The same text again would be laid out anew.
    if (element.textContent !== text) element.textContent = text;
  });
  return (
    <LeftToRight style={styles.time} testID="playhead-time">
      <Text ref={now} style={[styles.text, styles.now]} />
      <Text style={styles.text}>/</Text>
      <Text style={styles.text}>{formatSeconds(duration)}</Text>
    </LeftToRight>
  );
}

const styles = StyleSheet.create({
  time: { flexDirection: 'row', gap: 5 },
  text: {
    color: editorTones.quietText,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 13,
    fontVariant: ['tabular-nums'],
  },
  now: { minWidth: 40, color: editorTones.text, textAlign: 'right' },
});
