import { nanoid } from 'nanoid/non-secure';
import { IS_ANDROID } from '@/platform/os';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { API_URL } from './vesksApi';

export type ImagePath = 'upload_cover' | 'upload_user_profile_image' | 'upload_quiz_background';

export interface UploadedImage {
  id: number;
  image: string;
}

export interface ImageToUpload {
  /** Local address of the file. */
  uri: string;
  /** Media type, "image/jpeg" and the like. */
  type: string;
  path: ImagePath;
}

/** The form of a local address that the native file layer takes. */
export const getPlatformUri = (uri: string) => (IS_ANDROID ? uri : uri.replace('file://', ''));

export const imageFileName = (type: string) => `${nanoid(10)}.${type.split('/')[1]}`;

export async function uploadImage({ uri, type, path }: ImageToUpload) {
  const form = new FormData();
  // React Native streams a file that is named like this.
  const file = { uri: getPlatformUri(uri), name: imageFileName(type), type };
  form.append('image', file as unknown as Blob);
  return { data: await postImage(path, form) };
}

export async function postImage(path: ImagePath, form: FormData): Promise<UploadedImage> {
  const token = await tokenStorage.read();
  const response = await fetch(`${API_URL}/${path}/`, {
    method: 'POST',
    // The multipart header carries a boundary: the platform writes it.
    headers: token ? { Authorization: `Bearer ${token}` } : {},
    body: form,
  });
  const answer = (await response.json()) as Partial<UploadedImage>;
  if (!answer.id || !answer.image) throw new Error('image response is missing id or image field');
  return { id: answer.id, image: answer.image };
}
