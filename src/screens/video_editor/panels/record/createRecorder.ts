import { i18n } from '@/core/texts/i18n';
import { openStream } from '@/platform/camera/openStream';
import { recordStream } from '@/platform/camera/recordStream';
import type { EditorStore } from '../../edits/editorStore';
import { getSoundStart, seek } from '../../edits/playback';
import { sharedValue } from '@/platform/lifecycle/sharedValue';
import { toast } from '@/ui/toasts/toast';
import { beginTake, type TakeKind } from './take';

type Problem = 'refused' | 'missing' | 'insecure';

type RecorderState =
  | { phase: 'off' | 'opening' | Problem }
  | { phase: 'ready' | 'recording'; stream: MediaStream }
  | { phase: 'counting'; stream: MediaStream; left: number };

const COUNT_FROM = 3;

const asked: Record<TakeKind, MediaStreamConstraints> = {
  audio: { audio: true },
  video: { audio: true, video: { width: { ideal: 1280 }, height: { ideal: 720 } } },
};

/** A camera or microphone that records onto the timeline. */
export function createRecorder(store: EditorStore, kind: TakeKind) {
  const state = sharedValue<RecorderState>({ phase: 'off' });
  let isWanted = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopRecording: (() => void) | undefined;

  const streamNow = () => {
    const now = state.get();
    return 'stream' in now ? now.stream : undefined;
  };
  const switchOff = (phase: 'off' | Problem = 'off') => {
    streamNow()
      ?.getTracks()
      .forEach(track => track.stop());
    state.set({ phase });
  };

  async function open() {
    // The button stays as it is meanwhile: a disabled one would lose the focus.
    if (state.get().phase === 'opening') return;
    state.set({ phase: 'opening' });
    try {
      const stream = await openStream(asked[kind]);
      state.set({ phase: 'ready', stream });
      if (!isWanted) switchOff();
    } catch (error) {
      const problems: Record<string, Problem> = {
        NotAllowedError: 'refused',
        SecurityError: 'insecure',
      };
      switchOff(problems[(error as Error).name] ?? 'missing');
    }
  }

  function count(stream: MediaStream, left: number) {
    if (left === 0) {
      record(stream);
      return;
    }
    state.set({ phase: 'counting', stream, left });
    timer = setTimeout(() => count(stream, left - 1), 1000);
  }

  function record(stream: MediaStream) {
    const take = beginTake(store, kind, stream, () => stopRecording?.());
    if (!take) return;
    state.set({ phase: 'recording', stream });
    const { stop } = recordStream(stream, recording => void take.finish(recording));
    stopRecording = () => {
      stopRecording = undefined;
      stop();
      // The light of a microphone that nobody listens to goes out.
      if (kind === 'audio' || !isWanted) switchOff();
      else state.set({ phase: 'ready', stream });
    };
  }

  return {
    state,
    open: () => void open(),
    async start() {
      if (!streamNow()) await open();
      const stream = streamNow();
      if (!stream || !isWanted) return;
      if (kind === 'audio') seek(store, getSoundStart(store));
      count(stream, COUNT_FROM);
    },
    /** Ends the recording, or the countdown before it. */
    stop() {
      clearTimeout(timer);
      const stream = streamNow();
      if (stopRecording) stopRecording();
      else if (stream && kind === 'video') state.set({ phase: 'ready', stream });
      else switchOff();
    },
    close() {
      isWanted = false;
      clearTimeout(timer);
      if (stopRecording) {
        stopRecording();
        toast(i18n.t('videoEditor.record.ended'));
      } else switchOff();
    },
  };
}
