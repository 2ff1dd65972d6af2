import { EFileType } from '@/data/content/records/veskRecords';

/** What the import hands back; the server gives it an id. */
interface GoogleSlidesMedia {
  file_type: typeof EFileType.GOOGLE_SLIDES;
  media_url: string;
  /** The code as it was typed. */
  original_embed: string;
  embed_version: '1';
  /** Of the frame, in pixels. */
  width: number;
  height: number;
  /** Between two slides. */
  delayms: number;
  /** By itself. */
  start: boolean;
  /** From the beginning again after the last slide. */
  loop: boolean;
}

const BEGIN = '<iframe';
const END = '></iframe>';
const DEFAULT_DELAY_MS = 3000;
/** What Google Slides gives a frame; for codes with sizes such as "100%". */
const DEFAULT_SIZE = { width: 960, height: 569 };

/** The presentation in an embed code. Nothing when it is none, or has no address of the web. */
export function readEmbedCode(code: string): GoogleSlidesMedia | undefined {
  if (!code.startsWith(BEGIN) || !code.endsWith(END)) return undefined;
  const attributes = new Map(
    code
      .slice(BEGIN.length, -END.length)
      .split(' ')
      .filter(piece => piece.includes('='))
      .map(piece => {
        const [name] = piece.split('=', 1);
        // Without the quotes.
        return [name, piece.slice(name.length + 2, -1)] as const;
      }),
  );
  const src = attributes.get('src') ?? '';
  if (!/^https?:\/\//i.test(src)) return undefined;
  const setting = (name: string) => src.split(`${name}=`)[1]?.split('&')[0];
  return {
    file_type: EFileType.GOOGLE_SLIDES,
    media_url: src,
    original_embed: code,
    embed_version: '1',
    width: Number(attributes.get('width')) || DEFAULT_SIZE.width,
    height: Number(attributes.get('height')) || DEFAULT_SIZE.height,
    delayms: Number(setting('delayms')) || DEFAULT_DELAY_MS,
    start: setting('start') === 'true',
    loop: setting('loop') === 'true',
  };
}
