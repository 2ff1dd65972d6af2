import { nanoid } from 'nanoid/non-secure';
import { formFile } from '@/platform/files/formFile';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { plainApi } from './plainApi';
import { API_URL } from './vesksApi';

export type ImagePath = 'upload_cover' | 'upload_user_profile_image' | 'upload_quiz_background';

export interface UploadedImage {
  id: number;
  image: string;
}

interface ImageToUpload {
  /** Local address of the file. */
  uri: string;
  /** Media type, "image/jpeg" and the like. */
  type: string;
  path: ImagePath;
}

export const imageFileName = (type: string) => `${nanoid(10)}.${type.split('/')[1]}`;

export async function uploadImage({ uri, type, path }: ImageToUpload) {
  const form = new FormData();
  form.append('image', await formFile(uri, imageFileName(type), type));
  return { data: await postImage(path, form) };
}

export async function postImage(path: ImagePath, form: FormData): Promise<UploadedImage> {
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
  return { id: data.id, image: data.image };
}
