import { openLocalFile } from './openLocalFile';

export async function formFile(address: string, name: string, type: string): Promise<Blob> {
  const file = (await openLocalFile(address)) as Blob;
  return new File([file], name, { type: file.type || type });
}
