import { useEffect, useRef } from 'react';

interface Props {
  stream: MediaStream;
  /** One's own face is known from the mirror. */
  isMirrored?: boolean;
}

/** What a camera sees now. */
export function LiveFilm({ stream, isMirrored = false }: Props) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    video.current!.srcObject = stream;
  }, [stream]);
  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      style={{
        position: 'absolute',
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        transform: isMirrored ? 'scaleX(-1)' : undefined,
      }}
    />
  );
}
