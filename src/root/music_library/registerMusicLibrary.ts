import { AppRegistry } from 'react-native';
import { MusicPicker } from '@/screens/media_editors/music_picker/MusicPicker';

/** The app's second root, which the native video editor starts by this name. */
export function registerMusicLibrary() {
  // What the framework's console says there is no reason to end the editor.
  (console as { reportErrorsAsExceptions?: boolean }).reportErrorsAsExceptions = false;
  AppRegistry.registerComponent('MusicLibReactNativeApp', () => MusicPicker);
}
