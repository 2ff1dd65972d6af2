import { IS_ANDROID } from '@/platform/os';

/** Android's editor gives bare paths, which players and uploads don't take. */
export const editorPath = (path: string) =>
  IS_ANDROID && path.startsWith('/') ? `file://${path}` : path;
