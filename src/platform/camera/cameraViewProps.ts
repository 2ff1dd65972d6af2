import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface CameraHandle {
  /** `onBegun` is called when the recording really runs. */
  startRecording(onBegun?: () => void): void;
  /** The recording ends, and goes to `onRecorded`. */
  stopRecording(): void;
  takePhoto(): Promise<Blob>;
}

export interface CameraViewProps {
  ref?: Ref<CameraHandle>;
  facing: 'user' | 'environment';
  withSound?: boolean;
  label?: string;
  style?: StyleProp<ViewStyle>;
  onReady: (details: { hasOtherCamera: boolean }) => void;
  /** No camera, or no permission. */
  onError: (error: unknown) => void;
  /** Also when the view goes away during a recording. */
  onRecorded?: (recording: Blob) => void;
}
