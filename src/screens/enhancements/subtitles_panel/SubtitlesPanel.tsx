import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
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
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';
import { Transition } from '@/ui/widgets/Transition';
import { LineList, type LineListProps } from './LineList';
import { PanelHeader } from './PanelHeader';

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
});
