import type { CameraViewProps } from './cameraViewProps';

/** See `hasCameraView`. */
export const CameraView = (_props: CameraViewProps) => null;
