export const hasCameraView: boolean = true;
