import { createHandover } from '@/platform/lifecycle/createHandover';

type CameraScreen = () => Promise<Blob | null>;

const screen = createHandover<CameraScreen>();

/** Browsers have no camera app: the media folder hands over a screen that gives a photo, or null. */
export const setCameraScreen = screen.give;

export const cameraScreen = screen.wait;
