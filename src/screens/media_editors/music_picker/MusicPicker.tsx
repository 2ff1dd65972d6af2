import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { pickAudio } from '@/platform/media_picker/pickAudio';
import type { PickedAudio } from '@/platform/media_picker/pickAudioType';
import { soundPlayer } from '@/platform/sound_player/soundPlayer';
import { musicEditorModule } from '@/platform/video_editor/musicEditorModule';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import Svg, { Circle, Path, Rect, type SvgProps } from 'react-native-svg';

/**
 * Chooses the music for a video. The native editor starts it as a root of its own, apart from the app: it
 * has no store and no translations, so its texts stand here.
 */
export function MusicPicker() {
  const [track, setTrack] = useState<PickedAudio | null>(null);
  const [isPlaying, setIsPlaying] = useState(false);
  useEffect(() => () => soundPlayer.stop(), []);

  const stop = () => {
    soundPlayer.stop();
    setIsPlaying(false);
  };
  const pick = async () => {
    stop();
    // Who turns back keeps the track that is there.
    const picked = await pickAudio().catch(() => null);
    if (picked) setTrack(picked);
  };
  const toggle = () => {
    if (isPlaying || !track) return stop();
    soundPlayer.play(track.uri);
    setIsPlaying(true);
  };
  const use = () => {
    stop();
    if (track) musicEditorModule()?.setMusicTrackForVideo(track.uri, track.name);
  };
  const leave = () => {
    stop();
    musicEditorModule()?.closeMusicLib();
  };

  return (
    <SafeAreaProvider>
      <SafeAreaView style={styles.screen}>
        <View style={styles.header}>
          <Pressable accessibilityLabel="Back" accessibilityRole="button" onPress={leave}>
            <View style={styles.back}>
              <BackArrowIcon color={colors.white} />
            </View>
          </Pressable>
          <Text accessibilityRole="header" style={styles.title}>
            Music
          </Text>
          <View style={styles.balance} />
        </View>
        <View style={styles.content}>
          {track?.name ? (
            <View style={styles.track}>
              <Pressable
                accessibilityLabel={isPlaying ? 'Pause' : 'Play'}
                accessibilityRole="button"
                onPress={toggle}
              >
                {isPlaying ? <PauseIcon /> : <PlayIcon />}
              </Pressable>
              <Text numberOfLines={1} style={styles.name}>
                {track.name}
              </Text>
              <Pressable accessibilityRole="button" onPress={use} style={styles.use}>
                <Text style={styles.useLabel}>Use</Text>
              </Pressable>
            </View>
          ) : null}
          <Pressable accessibilityRole="button" onPress={pick} style={styles.picker}>
            <MusicNoteIcon />
            <Text style={styles.caption}>
              {track ? 'Replace' : 'Upload music from you local library'}
            </Text>
          </Pressable>
        </View>
      </SafeAreaView>
    </SafeAreaProvider>
  );
}

const SIDE = 44;

const BackArrowIcon = (props: SvgProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
    <Path
      d="M11 5l-7 7 7 7M4 12h16"
      stroke={props.color ?? colors.white}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

const PlayIcon = (props: SvgProps) => (
  <Svg width={40} height={40} viewBox="0 0 40 40" {...props}>
    <Circle cx={20} cy={20} r={20} fill={colors.white} />
    <Path d="M16 12.5v15a1 1 0 001.5.9l12-7.5a1 1 0 000-1.8l-12-7.5a1 1 0 00-1.5.9z" />
  </Svg>
);

const PauseIcon = (props: SvgProps) => (
  <Svg width={40} height={40} viewBox="0 0 40 40" {...props}>
    <Circle cx={20} cy={20} r={20} fill={colors.white} />
    <Rect x={13} y={12} width={5} height={16} rx={1.5} />
    <Rect x={22} y={12} width={5} height={16} rx={1.5} />
  </Svg>
);

const MusicNoteIcon = (props: SvgProps) => (
  <Svg width={96} height={96} viewBox="0 0 96 96" {...props}>
    <Circle cx={48} cy={48} r={48} fill={colors.primaryBlue} />
    <Path
      d="M38 62V33l26-6v29"
      fill="none"
      stroke={colors.white}
      strokeWidth={4}
      strokeLinejoin="round"
    />
    <Circle cx={32} cy={62} r={6.5} fill={colors.white} />
    <Circle cx={58} cy={56} r={6.5} fill={colors.white} />
  </Svg>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  back: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.gray12,
  },
  balance: { width: SIDE },
  title: { color: colors.white, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 120 },
  track: {
    position: 'absolute',
    top: 16,
    start: 16,
    end: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: radii.card,
    backgroundColor: colors.gray12,
  },
  name: { flex: 1, color: colors.white, fontSize: fontSizes.s16 },
  use: { padding: 8 },
  useLabel: {
    color: colors.lightPrimaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
  },
  picker: { alignItems: 'center', gap: 20, padding: 16 },
  caption: { maxWidth: 240, color: colors.white, fontSize: fontSizes.s16, textAlign: 'center' },
});
