import { nanoid } from 'nanoid/non-secure';
import { formFile } from '@/platform/files/formFile';
import { inBrowser } from '@/platform/os';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { plainApi } from './plainApi';
import { API_URL } from './vesksApi';

interface UploadedImage {
  id: number;
  image: string;
}

interface ImageToUpload {
  /** Phones have the picture's address, browsers its file or an address of it. */
  uri: string | Blob;
  /** Media type, "image/jpeg" and the like. */
  type?: string;
  path: 'upload_cover' | 'upload_user_profile_image' | 'upload_quiz_background';
}

async function uploadImage({ uri, type = '', path }: ImageToUpload) {
  const isFile = typeof uri !== 'string';
  const name = `${nanoid(10)}.${(isFile ? uri.type : type).split('/')[1]}`;
  const form = new FormData();
  if (isFile) form.append('image', uri, name);
  else form.append('image', await formFile(uri, name, type));
  const token = await tokenStorage.read();
  // Not `fetch`: on phones it can't send files from their place.
  const { data } = await plainApi.post<Partial<UploadedImage>>(`${API_URL}/${path}/`, form, {
    headers: {
      // Browsers put their own in its place: it names the boundary.
      'Content-Type': 'multipart/form-data',
      ...(token && { Authorization: `Bearer ${token}` }),
    },
  });
  if (!data.id || !data.image) throw new Error('image response is missing id or image field');
  return { data: { id: data.id, image: data.image } };
}

/** Uploads what a picker gave. */
export async function uploadPickedImage({ uri, ...image }: ImageToUpload): Promise<UploadedImage> {
  const isAddress = inBrowser && typeof uri === 'string';
  const picture = isAddress ? await (await fetch(uri)).blob() : uri;
  return (await uploadImage({ ...image, uri: picture })).data;
}
