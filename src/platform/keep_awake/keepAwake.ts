import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

// Not every browser can, and none while its page is hidden: the screen then turns dark as usual.
const ignore = () => undefined;

/** The screen stays on until `letSleep`. */
export const keepAwake = () => void activateKeepAwakeAsync().catch(ignore);

export const letSleep = () => void deactivateKeepAwake().catch(ignore);
