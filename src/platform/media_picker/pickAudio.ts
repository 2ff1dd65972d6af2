import { getDocumentAsync } from 'expo-document-picker';
import type { PickAudio } from './pickAudioType';

export const pickAudio: PickAudio = async () => {
  const { assets } = await getDocumentAsync({ type: 'audio/*' });
  const picked = assets?.[0];
  return picked ? { uri: picked.uri, name: picked.name } : null;
};
