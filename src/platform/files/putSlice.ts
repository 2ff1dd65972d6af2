import { fetch } from 'expo/fetch';
import type { PutSlice } from './putSliceType';

/** The bytes go to the network as they are; the usual client of phones would turn them into text. */
export const putSlice: PutSlice = async (url, slice, { signal, onSent }) => {
  const answer = await fetch(url, {
    method: 'PUT',
    body: new Uint8Array(await slice.arrayBuffer()),
    signal,
  });
  onSent(slice.size);
  return { status: answer.status, etag: answer.headers.get('etag') };
};
