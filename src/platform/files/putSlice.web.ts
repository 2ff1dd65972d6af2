import axios from 'axios';
import type { PutSlice } from './putSliceType';

export const putSlice: PutSlice = async (url, slice, { signal, onSent }) => {
  const answer = await axios.put(url, slice, {
    // The address is signed for a request without further headers.
    headers: { 'Content-Type': false, Accept: false },
    signal,
    validateStatus: null,
    onUploadProgress: ({ loaded }) => onSent(loaded),
  });
  const etag: unknown = answer.headers.etag;
  return { status: answer.status, etag: typeof etag === 'string' ? etag : null };
};
