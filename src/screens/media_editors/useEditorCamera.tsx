import SwitchCamera from 'lucide-react-native/icons/switch-camera';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { pickProblem } from '@/data/uploads/media_files/pickProblem';
import { CameraView } from '@/platform/camera/CameraView';
import type { CameraHandle, CameraViewProps } from '@/platform/camera/cameraViewProps';
import { hasCameraView } from '@/platform/camera/hasCameraView';
import { EditorButton } from './EditorButton';

interface Options extends Pick<CameraViewProps, 'withSound' | 'onRecorded'> {
  /** The one that looks at the creator, or the other. */
  first: CameraViewProps['facing'];
  /** Said when there is none. */
  missingText: string;
}

/** A camera whose picture fills the screen, and the button that turns to another one. */
export function useEditorCamera({ first, missingText, ...options }: Options) {
  const { t } = useTranslation();
  const camera = useRef<CameraHandle>(null);
  const [facing, setFacing] = useState(first);
  const [problem, setProblem] = useState('');
  /** Known once there is a picture. */
  const [hasOtherCamera, setHasOtherCamera] = useState<boolean>();
  return {
    camera,
    isReady: !problem && (!hasCameraView || hasOtherCamera !== undefined),
    /** Why there is no picture. */
    problem,
    picture: !problem && (
      <CameraView
        ref={camera}
        facing={facing}
        label={t('clipEditor.camera')}
        onError={error => setProblem(pickProblem(error, missingText))}
        onReady={details => setHasOtherCamera(details.hasOtherCamera)}
        {...options}
        style={StyleSheet.absoluteFill}
      />
    ),
    otherCamera: hasOtherCamera && (
      <EditorButton
        icon={SwitchCamera}
        label={t('clipEditor.otherCamera')}
        onPress={() => setFacing(facing === 'user' ? 'environment' : 'user')}
      />
    ),
  };
}
