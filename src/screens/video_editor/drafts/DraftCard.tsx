import CopyPlus from 'lucide-react-native/icons/copy-plus';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { dayjs } from '@/core/texts/dates';
import { fetchFullVesks } from '@/data/content/vesks/veskActions';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import type { TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii, tones } from '@/ui/theme/theme';
import { formatSeconds } from '../frame/formatSeconds';
import { FirstFrame } from './FirstFrame';

interface Props {
  video: TimelineVideo;
  onOpen: (video: TimelineVideo) => void;
  onCopy: (video: TimelineVideo) => void;
}

export const CARD = { width: 200, height: 250 };

export function DraftCard({ video, onOpen, onCopy }: Props) {
  const { t } = useTranslation();
  const length = formatSeconds(video.config.duration, 0);
  const date = dayjs(video.updateDate).format('D MMM YYYY');
  return (
    <View style={styles.card} testID="draft-card">
      <Pressable
        role="button"
        aria-label={t('videoEditor.drafts.card', { length, date })}
        onPress={() => onOpen(video)}
        style={state => ['hovered' in state && state.hovered === true && styles.hovered]}
      >
        <FirstFrame config={video.config} width={CARD.width} height={CARD.height} />
        <Text style={styles.length}>{length}</Text>
      </Pressable>
      <View style={styles.line}>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.date}>
            {date}
          </Text>
          <UsedIn veskId={video.usedIn.at(-1)?.id} />
        </View>
        <RoundButton label={t('videoEditor.drafts.copy')} onPress={() => onCopy(video)}>
          <CopyPlus size={18} color={colors.primaryBlue} strokeWidth={1.8} />
        </RoundButton>
      </View>
    </View>
  );
}

/** Of films that look alike it tells which is which. */
function UsedIn({ veskId }: { veskId?: number }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const vesk = useSelector(veskItemSelector(veskId));
  const isMissing = veskId !== undefined && !vesk;
  useEffect(() => {
    if (isMissing) dispatch(fetchFullVesks([veskId]));
  }, [dispatch, isMissing, veskId]);
  if (!vesk) return null;
  return (
    <Text numberOfLines={1} style={styles.date}>
      {t('videoEditor.drafts.usedIn', { name: vesk.subject })}
    </Text>
  );
}

const styles = StyleSheet.create({
  card: {
    width: CARD.width,
    borderRadius: radii.card,
    backgroundColor: colors.white,
    overflow: 'hidden',
    ...shadows.raised,
  },
  hovered: { filter: 'brightness(0.92)' },
  length: {
    position: 'absolute',
    end: 8,
    bottom: 8,
    paddingVertical: 2,
    paddingHorizontal: 7,
    borderRadius: 6,
    backgroundColor: tones.stage,
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 12,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 6,
    paddingStart: 14,
    paddingEnd: 8,
  },
  texts: { flexShrink: 1 },
  date: { color: tones.secondaryText, fontSize: 13 },
});
