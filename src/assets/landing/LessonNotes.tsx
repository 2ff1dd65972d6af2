import { G, Path, Rect } from 'react-native-svg';

/** The key points on a note, 120 by 120. */
export const LessonNotes = () => (
  <G fill="none" strokeLinecap="round" strokeLinejoin="round">
    <Rect width={120} height={120} rx={18} fill="#ffe07a" />
    <Path d="M19 24h56" stroke="#7a5200" strokeWidth={7} />
    <Path d="M44 50h56M44 74h42M44 98h50" stroke="#7a5200" strokeWidth={5} opacity={0.7} />
    <Path
      d="M18 50l4.5 4.5 8-9M18 74l4.5 4.5 8-9M18 98l4.5 4.5 8-9"
      stroke="#e2604a"
      strokeWidth={4}
    />
  </G>
);
