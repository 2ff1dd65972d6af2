import { IS_ANDROID } from '@/platform/os';

/** A file as a part of a form: phones stream it from its place. */
export async function formFile(address: string, name: string, type: string): Promise<Blob> {
  const uri = IS_ANDROID ? address : address.replace('file://', '');
  return { uri, name, type } as unknown as Blob;
}
