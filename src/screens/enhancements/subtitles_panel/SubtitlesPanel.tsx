import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { fetchIntroSubtitlesLines } from '@/data/content/open_vesk/createVeskActions';
import { fetchingIntroSubtitlesLinesSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EUploadStatus, type SubtitlesRecord } from '@/data/content/records/veskRecords';
import { onBackPress } from '@/platform/back_press/onBackPress';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { LoadingFailed } from '@/shared/cards/grid/LoadingFailed';
import { calcHeight, calcWidth, keyboardDismiss } from '@/ui/scaling/scaling';
import { Exits } from '@/ui/overlays/Exits';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { Transition } from '@/ui/widgets/Transition';
import { LineList, type LineListProps } from './LineList';
import { inBrowser } from '@/platform/os';
import { HeaderHandle } from '@/ui/bottom_sheet/HeaderHandle';
import { Touchable } from '@/ui/buttons/Touchable';

interface Props extends LineListProps {
  /** Absent until there are some in the chosen language. */
  subtitles: SubtitlesRecord | null;
  onClose: () => void;
  /** What became of the creator's last wish. */
  notice?: string;
}

const COLLAPSED = calcHeight(260);

/** The lines under the video, to be read along and corrected. */
export function SubtitlesPanel({ subtitles, onClose, notice, ...list }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { height: screen } = useWindowDimensions();
  const { keyboardHeight } = useKeyboardHeight();
  const [isExpanded, setIsExpanded] = useState(false);

  useEffect(() => {
    const props = { type: 'subtitles', expanded: isExpanded };
    dispatch(trackEvent({ event: 'enhancements_drawer', props }));
  }, [dispatch, isExpanded]);

  const expand = () => {
    keyboardDismiss();
    setIsExpanded(true);
  };
  const collapseOrClose = () => {
    keyboardDismiss();
    if (isExpanded) setIsExpanded(false);
    else if (!keyboardHeight) onClose();
  };

  const pressBack = useEffectEvent(() => {
    onClose();
    return true;
  });
  useEffect(() => onBackPress(() => pressBack()), []);

  const expanded = 0.7 * screen - keyboardHeight;
  const { id, upload_status: status = EUploadStatus.in_progress } = subtitles ?? {};
  const isFetching = useSelector(fetchingIntroSubtitlesLinesSelector);
  return (
    <Transition
      states={[{ height: COLLAPSED }, { height: Math.max(expanded, COLLAPSED) }]}
      state={isExpanded ? 1 : 0}
      from={0}
      duration={250}
      style={[styles.panel, { marginBottom: keyboardHeight }]}
    >
      <Exits onLeave={onClose} />
      <PanelHeader
        title={t('enhancements.subtitles')}
        isExpanded={isExpanded}
        onUp={expand}
        onDown={collapseOrClose}
        onToggle={isExpanded ? () => setIsExpanded(false) : expand}
      />
      {notice && (
        <Text role="alert" style={styles.failure}>
          {notice}
        </Text>
      )}
      {status === EUploadStatus.done && list.edits.lines ? (
        // Another language is another list.
        <LineList key={id} {...list} />
      ) : status === EUploadStatus.done && id !== undefined && !isFetching[id] ? (
        <LoadingFailed onRetry={() => dispatch(fetchIntroSubtitlesLines(id))} />
      ) : (
        <View style={styles.middle}>
          {status === EUploadStatus.failed || status === EUploadStatus.not_applicable ? (
            <Text style={styles.notice}>{t('vesksMagic.subtitlesUnavailable')}</Text>
          ) : (
            <ActivityIndicator
              accessibilityLabel={t('buttons.loading')}
              color={colors.primaryBlue}
              size="large"
            />
          )}
        </View>
      )}
    </Transition>
  );
}

interface HeaderProps {
  title: string;
  isExpanded: boolean;
  /** The end of a drag, up or down. */
  onUp: () => void;
  onDown: () => void;
  /** A press. */
  onToggle: () => void;
}

/** A touch that moves less, in points, is a press. */
const DRAG_START = 8;

/** Dragged or pressed, it gives the panel another height. */
function PanelHeader({ title, isExpanded, onUp, onDown, onToggle }: HeaderProps) {
  const start = useRef(0);
  const isDragged = useRef(false);
  const drag = {
    onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent) {
      start.current = nativeEvent.pageY;
      isDragged.current = false;
      return false;
    },
    onMoveShouldSetResponder: ({ nativeEvent }: GestureResponderEvent) =>
      Math.abs(nativeEvent.pageY - start.current) > DRAG_START,
    onResponderGrant() {
      isDragged.current = true;
    },
    onResponderRelease({ nativeEvent }: GestureResponderEvent) {
      if (nativeEvent.pageY < start.current) onUp();
      else onDown();
    },
  };
  // In a browser the end of a drag counts as a press, too.
  const press = () => (isDragged.current ? undefined : onToggle());
  return (
    <View {...drag} accessibilityRole="header" style={draggable}>
      <Touchable aria-expanded={isExpanded} onPress={press} style={styles.header}>
        <HeaderHandle isOpen={isExpanded} />
        <Text style={styles.title}>{title}</Text>
      </Touchable>
    </View>
  );
}

const draggable = (inBrowser ? { touchAction: 'none', userSelect: 'none' } : undefined) as
  ViewStyle | undefined;

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    maxWidth: 760,
    alignSelf: 'center',
    overflow: 'hidden',
    borderTopStartRadius: radii.sheet,
    borderTopEndRadius: radii.sheet,
    backgroundColor: colors.overviewBackground,
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: calcWidth(24) },
  failure: {
    paddingHorizontal: calcWidth(16),
    color: tones.danger,
    fontSize: fontSizes.s14,
    textAlign: 'center',
  },
  notice: { color: tones.secondaryText, fontSize: fontSizes.s16, textAlign: 'center' },
  header: { alignItems: 'center', gap: calcHeight(6), paddingVertical: calcHeight(12) },
  title: { color: colors.text, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18 },
});
