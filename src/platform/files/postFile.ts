import { UploadType } from 'expo-file-system';
import { nativeFile } from './openLocalFile';
import type { PostFile } from './postFileType';
import { sendFile } from './sendFile';

/** React Native's own forms are read whole into the memory of an iPhone, which ends the app at some hundred MB. */
export const postFile: PostFile = async (url, { fields, address, type }, options) =>
  sendFile(nativeFile(address), url, {
    ...options,
    uploadType: UploadType.MULTIPART,
    parameters: fields,
    fieldName: 'file',
    mimeType: type,
  });
