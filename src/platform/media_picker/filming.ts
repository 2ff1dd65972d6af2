import { deviceStorage } from '@/platform/storage/deviceStorage';

const KEY = 'isFilming';

/** Android may end the app behind its camera: then the note is still there at the next start. */
export async function whileFilming<Film>(film: () => Promise<Film>): Promise<Film> {
  await deviceStorage.setItem(KEY, 'true');
  try {
    return await film();
  } finally {
    await forgetFilming();
  }
}

export const wasFilming = async () => Boolean(await deviceStorage.getItem(KEY));

export const forgetFilming = () => deviceStorage.removeItem(KEY);
