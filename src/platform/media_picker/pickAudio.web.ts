import { addressOfFile } from '@/platform/files/fileAddress';
import { chooseFile } from './chooseFile.web';
import type { PickAudio } from './pickAudioType';

export const pickAudio: PickAudio = async () => {
  const file = await chooseFile('audio/*');
  return file && { uri: addressOfFile(file), name: file.name };
};
