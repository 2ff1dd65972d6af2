import Captions from 'lucide-react-native/icons/captions';
import CopyPlus from 'lucide-react-native/icons/copy-plus';
import FoldVertical from 'lucide-react-native/icons/chevrons-down';
import Magnet from 'lucide-react-native/icons/magnet';
import Pause from 'lucide-react-native/icons/pause';
import Play from 'lucide-react-native/icons/play';
import Scissors from 'lucide-react-native/icons/scissors';
import Split from 'lucide-react-native/icons/square-split-horizontal';
import Trash from 'lucide-react-native/icons/trash-2';
import UnfoldVertical from 'lucide-react-native/icons/chevrons-up';
import Fit from 'lucide-react-native/icons/move-horizontal';
import ZoomIn from 'lucide-react-native/icons/zoom-in';
import ZoomOut from 'lucide-react-native/icons/zoom-out';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TIMELINE_CONTROLS_HEIGHT } from '@/data/video_editor/model/editorConstants';
import {
  isPlayingSeletor,
  isSplitModeSeletor,
  isTimelineExpandedSeletor,
  timelineSnapSelector,
  videoDurationSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import {
  setIsSplitMode,
  setIsTimelineExpanded,
  setTimelineSnap,
} from '@/data/video_editor/videoEditorSlice';
import { duplicateSelected } from '../edits/copying';
import { splitAtPlayhead } from '../edits/cutting';
import { useEditorStore } from '../edits/editorStore';
import { togglePlaying } from '../edits/playback';
import { removeSelection } from '../edits/removeItems';
import { useSelection } from '../edits/selection';
import { subtitlesSelector, toggleSubtitles } from '../edits/subtitles';
import { keyNames } from '../keys/keyNames';
import { editorTones } from '../kit/editorTones';
import { ToolButton } from '../kit/ToolButton';
import { fitTimeline, zoom } from '../timeline/timelineScale';
import { type ComponentRef, useRef } from 'react';
import { elementOf } from '@/platform/page/elementOf';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { LeftToRight } from '@/ui/widgets/LeftToRight';
import { useFollowPlayhead } from '../edits/useFollowPlayhead';
import { formatSeconds } from './formatSeconds';

/** Between canvas and timeline, for both. */
export function TimelineControls() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const isPlaying = useSelector(isPlayingSeletor);
  const isExpanded = useSelector(isTimelineExpandedSeletor);
  const doesSnap = useSelector(timelineSnapSelector) !== false;
  const areSubtitlesShown = useSelector(subtitlesSelector);
  const isCutting = useSelector(isSplitModeSeletor);
  const hasSelection = useSelection().length > 0;

  return (
    <View role="group" aria-label={t('videoEditor.controls')} style={styles.bar}>
      <View style={styles.side}>
        <ToolButton
          label={t(isPlaying ? 'videoEditor.pause' : 'videoEditor.play')}
          keys={keyNames.play}
          icon={isPlaying ? Pause : Play}
          onPress={() => togglePlaying(store)}
          testID="play"
          style={styles.play}
        />
        <PlayheadTime />
        <View style={styles.line} />
        <ToolButton
          label={t('videoEditor.split')}
          keys={keyNames.split}
          icon={Split}
          onPress={() => splitAtPlayhead(store)}
          testID="split"
        />
        <ToolButton
          label={t('videoEditor.cut')}
          keys={keyNames.cut}
          icon={Scissors}
          isOn={isCutting}
          onPress={() => store.dispatch(setIsSplitMode(!isCutting))}
          testID="cut"
        />
        <ToolButton
          label={t('videoEditor.duplicate')}
          keys={keyNames.duplicate}
          icon={CopyPlus}
          disabled={!hasSelection}
          onPress={() => duplicateSelected(store)}
        />
        <ToolButton
          label={t('buttons.delete')}
          keys={keyNames.remove}
          icon={Trash}
          disabled={!hasSelection}
          onPress={() => removeSelection(store)}
          testID="delete-items"
        />
        <View style={styles.line} />
        <ToolButton
          label={t('videoEditor.snap')}
          keys={keyNames.snap}
          icon={Magnet}
          isOn={doesSnap}
          onPress={() => store.dispatch(setTimelineSnap(!doesSnap))}
        />
        {areSubtitlesShown !== null && (
          <ToolButton
            label={t('videoEditor.subtitles')}
            icon={Captions}
            isOn={areSubtitlesShown}
            onPress={() => toggleSubtitles(store)}
            testID="subtitles"
          />
        )}
      </View>
      <View style={[styles.side, styles.end]}>
        <ToolButton
          label={t('videoEditor.zoomOut')}
          icon={ZoomOut}
          onPress={() => zoom(store, -1)}
        />
        <ToolButton label={t('videoEditor.zoomIn')} icon={ZoomIn} onPress={() => zoom(store, 1)} />
        <ToolButton
          label={t('videoEditor.fit')}
          keys={keyNames.fit}
          icon={Fit}
          onPress={() => fitTimeline(store)}
        />
        <View style={styles.line} />
        <ToolButton
          label={t(isExpanded ? 'videoEditor.fold' : 'videoEditor.unfold')}
          icon={isExpanded ? FoldVertical : UnfoldVertical}
          onPress={() => store.dispatch(setIsTimelineExpanded(!isExpanded))}
        />
      </View>
    </View>
  );
}

/** Where the playhead is, and how long the film is. */
function PlayheadTime() {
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
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: TIMELINE_CONTROLS_HEIGHT,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: editorTones.line,
    backgroundColor: editorTones.panel,
  },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  end: { justifyContent: 'flex-end' },
  play: {
    width: 34,
    height: 34,
    marginEnd: 6,
    borderRadius: 17,
    backgroundColor: editorTones.chosen,
  },
  line: { width: 1, height: 20, marginHorizontal: 6, backgroundColor: editorTones.line },
  time: { flexDirection: 'row', gap: 5 },
  text: {
    color: editorTones.quietText,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 13,
    fontVariant: ['tabular-nums'],
  },
  now: { minWidth: 40, color: editorTones.text, textAlign: 'right' },
});
