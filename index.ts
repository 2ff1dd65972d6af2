import { registerRootComponent } from 'expo';
import { registerMusicLibrary } from '@/root/music_library/registerMusicLibrary';
import { WrappedApp } from '@/root/start/WrappedApp';

registerMusicLibrary();
registerRootComponent(WrappedApp);
