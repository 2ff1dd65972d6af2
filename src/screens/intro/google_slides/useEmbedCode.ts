import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { logError } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import type { MediaRecord } from '@/data/content/records/veskRecords';
import { validateGoogleSlides } from '@/data/uploads/media_files/mediaApi';
import { readEmbedCode } from './readEmbedCode';

/** After the last change of the text, in ms. */
const DEBOUNCE_MS = 300;

/** What is known of one text. */
type Check = { text: string } & ({ isUsable: true } | { errorCode: string });

/** An embed code as it is typed, and what the server says of its presentation. */
export function useEmbedCode(initialMedia?: MediaRecord) {
  const dispatch = useDispatch();
  const [text, setText] = useState(initialMedia?.original_embed ?? '');
  const [check, setCheck] = useState<Check | undefined>(initialMedia && { text, isUsable: true });
  const media = readEmbedCode(text);
  const address = media?.media_url;

  useEffect(() => {
    if (!address) return undefined;
    let isNewest = true;
    const tell = (next: Check) => {
      if (isNewest) setCheck(next);
    };
    const timer = setTimeout(() => {
      validateGoogleSlides(address).then(
        () => tell({ text, isUsable: true }),
        (error: unknown) => {
          dispatch(logError({ event: 'GoogleSlides.validate: error', error }));
          tell({ text, errorCode: codeOf(error) });
        },
      );
    }, DEBOUNCE_MS);
    return () => {
      isNewest = false;
      clearTimeout(timer);
    };
  }, [text, address, dispatch]);

  // Of another text nothing is known yet.
  const known = check?.text === text ? check : undefined;
  const isUsable = known !== undefined && 'isUsable' in known;
  const isWrong = text.trim() !== '' && !media;
  const isFramed = isWrong && readEmbedCode(text.trim()) !== undefined;
  return {
    text,
    setText,
    isValidating: Boolean(media) && !known,
    /** Without what stands around it the code would do. */
    tidy: isFramed ? () => setText(text.trim()) : undefined,
    errorCode: isFramed
      ? 'blank_around'
      : isWrong
        ? 'bad_format'
        : known && 'errorCode' in known
          ? known.errorCode
          : undefined,
    /** Only what the server has accepted; at first the presentation chosen before. */
    media: isUsable ? (media ?? initialMedia) : undefined,
  };
}

const codeOf = (error: unknown) => {
  const { code } = (describeError(error).body ?? {}) as { code?: unknown };
  return typeof code === 'string' ? code : 'common';
};
