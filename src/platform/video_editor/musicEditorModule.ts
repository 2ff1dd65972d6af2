import { NativeModules } from 'react-native';
import { IS_ANDROID } from '@/platform/os';

/** The video editor as its music picker sees it. Nothing comes back. */
interface MusicEditorModule {
  setMusicTrackForVideo(uri: string, name: string): void;
  closeMusicLib(): void;
}

const native = NativeModules[IS_ANDROID ? 'ActivityStarter' : 'VideoEditorModule'] as
  MusicEditorModule | undefined;

let standIn: MusicEditorModule | undefined;

/** Builds without the native editor have one of ours, whose screens are no part of this layer. */
export function setMusicEditorModule(module: MusicEditorModule | undefined) {
  standIn = module;
}

export const musicEditorModule = (): MusicEditorModule | undefined => native ?? standIn;
