type CameraScreen = () => Promise<Blob | null>;

let screen: CameraScreen | undefined;

/** Browsers have no camera app: the media folder hands over a screen that gives a photo, or null. */
export function setCameraScreen(camera: CameraScreen) {
  screen = camera;
}

export function cameraScreen(): CameraScreen {
  if (!screen) throw new Error('There is no screen for the camera yet.');
  return screen;
}
