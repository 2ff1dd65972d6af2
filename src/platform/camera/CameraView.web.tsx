import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import type { CameraViewProps } from './cameraViewProps';
import { keptRecording } from './keptRecording.web';
import { openStream } from './openStream';
import { recordStream } from './recordStream';

/** What the camera sees, in all the room it is given. */
export function CameraView(props: CameraViewProps) {
  const { ref, facing, withSound = false, label, style } = props;
  const video = useRef<HTMLVideoElement>(null);
  const recording = useRef<{ stop(): void } | null>(null);
  const onRecorded = useRef(props.onRecorded);
  useEffect(() => {
    onRecorded.current = props.onRecorded;
  });

  const ready = useEffectEvent((hasOtherCamera: boolean) => props.onReady({ hasOtherCamera }));
  const fail = useEffectEvent((error: unknown) => props.onError(error));
  useEffect(() => {
    let isWanted = true;
    let stream: MediaStream | undefined;
    const stop = () => stream?.getTracks().forEach(track => track.stop());
    const open = async () => {
      try {
        stream = await openStream({
          audio: withSound,
          // Upright, as phones are held; other cameras are cut to it. Asked for more than common cameras
          // have, larger ones give all they have, which few browsers write down in time.
          video: { facingMode: facing, width: { ideal: 608 }, height: { ideal: 1080 } },
        });
        if (!isWanted) return stop();
        const view = video.current!;
        view.srcObject = stream;
        // Before its first picture there is none to take.
        await new Promise(seen => view.addEventListener('loadeddata', seen, { once: true }));
        const devices = await navigator.mediaDevices.enumerateDevices();
        const cameras = devices.filter(({ kind }) => kind === 'videoinput');
        if (isWanted) ready(cameras.length > 1);
      } catch (error) {
        stop();
        if (isWanted) fail(error);
      }
    };
    void open();
    return () => {
      isWanted = false;
      recording.current?.stop();
      recording.current = null;
      stop();
    };
  }, [facing, withSound]);

  useImperativeHandle(ref, () => {
    const element = () => video.current!;
    return {
      startRecording(onBegun) {
        const stream = element().srcObject as MediaStream;
        void keptRecording.drop();
        let isBegun = false;
        const onPiece = (piece: Blob) => {
          void keptRecording.add(piece);
          if (!isBegun) onBegun?.();
          isBegun = true;
        };
        const onEnd = (file: Blob) => {
          void keptRecording.drop();
          onRecorded.current?.(file);
        };
        recording.current = recordStream(stream, onEnd, onPiece);
      },
      stopRecording() {
        recording.current?.stop();
        recording.current = null;
      },
      async takePhoto() {
        const canvas = document.createElement('canvas');
        canvas.width = element().videoWidth;
        canvas.height = element().videoHeight;
        canvas.getContext('2d')?.drawImage(element(), 0, 0);
        const photo = await new Promise<Blob | null>(resolve =>
          canvas.toBlob(resolve, 'image/jpeg', 0.92),
        );
        if (!photo) throw new Error('The camera gave no picture.');
        return photo;
      },
    };
  }, []);

  return (
    <View style={style}>
      <video
        ref={video}
        aria-label={label}
        autoPlay
        muted
        playsInline
        style={{
          ...StyleSheet.flatten(styles.video),
          objectFit: 'cover',
          // One's own face is known from the mirror.
          transform: facing === 'user' ? 'scaleX(-1)' : undefined,
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ video: { width: '100%', height: '100%' } });
