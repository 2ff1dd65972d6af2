import { useEffect, useRef } from 'react';
import { editorTones } from '../../kit/editorTones';

/** How loud the microphone hears one: a bar that grows from the middle. */
export function SoundLevel({ stream }: { stream: MediaStream }) {
  const bar = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const context = new AudioContext();
    const meter = context.createAnalyser();
    context.createMediaStreamSource(stream).connect(meter);
    const samples = new Float32Array(meter.fftSize);
    let frame = 0;
    const show = () => {
      meter.getFloatTimeDomainData(samples);
      const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
      bar.current!.style.transform = `scaleX(${Math.min(1, 0.02 + Math.sqrt(loudest))})`;
      frame = requestAnimationFrame(show);
    };
    show();
    return () => {
      cancelAnimationFrame(frame);
      void context.close();
    };
  }, [stream]);
  return (
    <div
      ref={bar}
      style={{
        width: '80%',
        height: 8,
        borderRadius: 4,
        background: editorTones.danger,
        transform: 'scaleX(0.02)',
      }}
    />
  );
}
