import { Paths } from 'expo-file-system';
import { zip } from 'react-native-zip-archive';
import type { ZipDocuments } from './zipDocumentsType';

export const zipDocuments: ZipDocuments = folder => {
  const path = `${decodeURI(Paths.document.uri.replace('file://', '')).replace(/\/$/, '')}/${folder}`;
  return zip(path, `${path}.zip`);
};
