import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { logError } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import type { MediaRecord } from '@/data/content/records/veskRecords';
import { validateGoogleSlides } from '@/data/uploads/media_files/mediaApi';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { readEmbedCode } from './readEmbedCode';

/** After the last change of the text, in ms. */
const DEBOUNCE_MS = 300;

interface Verdict {
  /** Why the presentation won't do. */
  errorCode?: string;
}

/** An embed code as it is typed, and what the server says of its presentation. */
export function useEmbedCode(initialMedia?: MediaRecord) {
  const dispatch = useDispatch();
  const initialText = initialMedia?.original_embed ?? '';
  const [text, setText] = useState(initialText);
  const media = readEmbedCode(text);

  const check = async (address: string): Promise<Verdict> => {
    try {
      await validateGoogleSlides(address);
      return {};
    } catch (error) {
      dispatch(logError({ event: 'GoogleSlides.validate: error', error }));
      return { errorCode: codeOf(error) };
    }
  };
  const checked = useLoaded(media?.media_url, check, undefined, DEBOUNCE_MS);
  const answer = checked?.key === media?.media_url ? checked?.value : undefined;
  // The presentation chosen before will do unless the server says otherwise.
  const verdict = answer ?? (initialMedia && text === initialText ? {} : undefined);
  const isWrong = text.trim() !== '' && !media;
  const isFramed = isWrong && readEmbedCode(text.trim()) !== undefined;
  return {
    text,
    setText,
    isValidating: Boolean(media) && !verdict,
    /** Without what stands around it the code would do. */
    tidy: isFramed ? () => setText(text.trim()) : undefined,
    errorCode: isFramed ? 'blank_around' : isWrong ? 'bad_format' : verdict?.errorCode,
    /** Only what the server has accepted; at first the presentation chosen before. */
    media: verdict && !verdict.errorCode ? (media ?? initialMedia) : undefined,
  };
}

const codeOf = (error: unknown) => {
  const { code } = (describeError(error).body ?? {}) as { code?: unknown };
  return typeof code === 'string' ? code : 'common';
};
