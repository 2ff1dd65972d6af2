/** Media types to the file extensions that are taken; an empty list takes all. */
export type FileTypesForWeb = Record<string, string[]>;

const MEDIA_TYPES = {
  video: ['video/*'],
  image: ['image/*'],
  audio: ['audio/*'],
  pdf: ['application/pdf'],
  ppt: [
    'application/vnd.ms-powerpoint',
    'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  ],
  doc: [
    'application/msword',
    'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  ],
} as const;

type FileKind = keyof typeof MEDIA_TYPES;

/** What the web app's file dialog offers. `true` takes every extension of a kind. */
export function formatFileTypesForWeb(
  kinds: Partial<Record<FileKind, true | string[]>>,
): FileTypesForWeb {
  if (!kinds.video && !kinds.image) throw new Error('must supply video or image');
  const types: FileTypesForWeb = {};
  for (const kind of Object.keys(MEDIA_TYPES) as FileKind[]) {
    const extensions = kinds[kind];
    if (!extensions) continue;
    for (const type of MEDIA_TYPES[kind]) types[type] = extensions === true ? [] : extensions;
  }
  return types;
}
