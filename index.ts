import { registerRootComponent } from 'expo';
import { keepSplash } from '@/platform/splash/hideSplash';
import { registerMusicLibrary } from '@/root/music_library/registerMusicLibrary';
import { askForHome } from '@/root/start/askForHome';
import { makeFirstCalls } from '@/root/start/makeFirstCalls';
import { preloadNavigation } from '@/root/navigation/lazyNavigation';
import { WrappedApp } from '@/root/start/WrappedApp';

// Until the first screen is drawn.
keepSplash();
// A failure is the app's to tell, when it asks itself.
makeFirstCalls()
  .then(askForHome)
  .catch(() => undefined);
registerMusicLibrary();
void preloadNavigation();
registerRootComponent(WrappedApp);
