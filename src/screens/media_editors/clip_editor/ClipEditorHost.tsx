import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { setVideoEditorModule } from '@/platform/video_editor/videoEditorModule';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { Modal } from '@/ui/modal/Modal';
import { createClipEditorModule, type ClipSession } from './clipSession';
import { useClip } from './useClip';

const ClipEditor = lazyScreen(() => import('./ClipEditor').then(part => part.ClipEditor));

/** Shows the phones' video editor whenever the bridge asks for it. */
export function ClipEditorHost() {
  const { t } = useTranslation();
  const [session, setSession] = useState<ClipSession | null>(null);
  const [isVisible, setIsVisible] = useState(false);
  const [isAsking, setIsAsking] = useState(false);
  const [isChoosingMusic, setIsChoosingMusic] = useState(false);
  const stopRecording = useRef<() => void>(undefined);
  const controls = useClip();
  const { clip, drop } = controls;

  useEffect(() => {
    const open = (asked: ClipSession) => {
      setSession(asked);
      setIsAsking(false);
      setIsChoosingMusic(false);
      setIsVisible(true);
    };
    setVideoEditorModule(createClipEditorModule(open, () => setIsVisible(false)));
  }, []);

  const leave = () => {
    if (isChoosingMusic) return setIsChoosingMusic(false);
    // What was recorded so far is shown, and can then be kept or deleted.
    if (stopRecording.current) return stopRecording.current();
    // An untouched draft is safe already.
    if (!clip || (clip.isReopened && !clip.isChanged)) void session?.end(null);
    else setIsAsking(!isAsking);
  };
  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={t('clipEditor.new')}
      isFullScreen
      onBackButtonPress={leave}
      onModalHide={() => {
        if (isVisible) return;
        setSession(null);
        drop();
      }}
    >
      {session && (
        <ClipEditor
          controls={controls}
          isAsking={isAsking}
          isChoosingMusic={isChoosingMusic}
          onChooseMusic={setIsChoosingMusic}
          onLeave={leave}
          session={session}
          onStay={() => setIsAsking(false)}
          onRecording={stop => {
            stopRecording.current = stop;
          }}
        />
      )}
    </Modal>
  );
}
