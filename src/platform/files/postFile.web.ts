import axios from 'axios';
import { formFile } from './formFile';
import type { PostFile } from './postFileType';

export const postFile: PostFile = async (
  url,
  { fields, file, address, name, type },
  { signal, onSent },
) => {
  const form = new FormData();
  for (const [field, value] of Object.entries(fields)) form.append(field, value);
  // The storage reads no field after the file.
  form.append('file', file ?? (await formFile(address, name, type)), name);
  const { status, data } = await axios.post<unknown>(url, form, {
    signal,
    validateStatus: null,
    onUploadProgress: ({ loaded }) => onSent(loaded),
  });
  return { status, body: data };
};
