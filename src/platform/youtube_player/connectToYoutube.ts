import { EYoutubeState } from './youtubePlayerProps';

interface Info {
  currentTime?: number;
  duration?: number;
}

export interface YoutubeConnection {
  /** What the player has said last. */
  info: Info;
  command(name: string, values: unknown[]): void;
  end(): void;
}

const states = new Map<unknown, EYoutubeState>([
  [-1, EYoutubeState.unstarted],
  [0, EYoutubeState.ended],
  [1, EYoutubeState.playing],
  [2, EYoutubeState.paused],
  [3, EYoutubeState.buffering],
  [5, EYoutubeState.cued],
]);

/** The player listens only once it is loaded, and doesn't say when that is. */
const KNOCK_MS = 250;

/** Exchanges messages with the YouTube player in a frame, and with nobody else. */
export function connectToYoutube(
  frame: HTMLIFrameElement,
  onState: (state: EYoutubeState) => void,
): YoutubeConnection {
  const { origin } = new URL(frame.src);
  const post = (message: object) =>
    frame.contentWindow?.postMessage(
      JSON.stringify({ ...message, id: 1, channel: 'widget' }),
      origin,
    );
  let waiting: object[] | undefined = [];
  const knocking = setInterval(() => post({ event: 'listening' }), KNOCK_MS);

  const connection: YoutubeConnection = {
    info: {},
    command(func, args) {
      const message = { event: 'command', func, args };
      if (waiting) waiting.push(message);
      else post(message);
    },
    end() {
      clearInterval(knocking);
      window.removeEventListener('message', hear);
    },
  };

  let state: unknown;
  function hear({ source, origin: from, data }: MessageEvent) {
    if (source !== frame.contentWindow || from !== origin || typeof data !== 'string') return;
    const { event, info } = read(data);
    if (waiting) {
      clearInterval(knocking);
      const messages = waiting;
      waiting = undefined;
      messages.forEach(post);
    }
    if (typeof info === 'object' && info !== null) Object.assign(connection.info, info);
    const now = event === 'onStateChange' ? info : (info as { playerState?: unknown })?.playerState;
    const name = states.get(now);
    if (!name || now === state) return;
    state = now;
    onState(name);
  }
  window.addEventListener('message', hear);
  return connection;
}

function read(data: string): { event?: string; info?: unknown } {
  try {
    return (JSON.parse(data) as object | null) ?? {};
  } catch {
    return {};
  }
}
