import Constants from 'expo-constants';
import type { BuildSettings } from '../../../app.config';
import { inBrowser } from '@/platform/os';

/** What the build was made with: hosts, keys, version (app.config.ts). */
export const settings = Constants.expoConfig?.extra?.settings as BuildSettings;

/** An empty host is the local backend. */
export const localOrigin = inBrowser ? globalThis.location.origin : settings.localBackend;

/** The pages of learners and dashboards are foreign to the app, also when one server has both. */
export const localSites = localOrigin.replace('//localhost', '//127.0.0.1');
