import { Circle, G, Path, Rect, Text } from 'react-native-svg';

/** Numbers need no translation; the mark before them keeps their order in mirrored layouts. */
const ANSWERS = ['\u200e55 °C', '\u200e65 °C', '\u200e80 °C'];
const RIGHT = 1;

/** How hot the milk has to be, 157 by 192. */
export const LessonQuestion = () => (
  <G>
    <Rect width={157} height={192} rx={20} fill="#fff" />
    <Path d="M20 24h100M20 38h62" stroke="#344356" strokeWidth={7} strokeLinecap="round" />
    {ANSWERS.map((answer, index) => {
      const isRight = index === RIGHT;
      return (
        <G key={answer} y={56 + 42 * index}>
          <Rect x={12} width={133} height={36} rx={18} fill={isRight ? '#1253fa' : '#f0f3f9'} />
          <Text
            x={50}
            y={23.5}
            textAnchor="middle"
            fontFamily="Rubik_500Medium"
            fontSize={15}
            fill={isRight ? '#fff' : '#344356'}
          >
            {answer}
          </Text>
          {isRight && (
            <G stroke="#1253fa" strokeWidth={2.6} strokeLinecap="round" strokeLinejoin="round">
              <Circle cx={127} cy={18} r={10} fill="#fff" strokeWidth={0} />
              <Path d="M122 18.5l3.7 3.7 6.5-7.5" fill="none" />
            </G>
          )}
        </G>
      );
    })}
  </G>
);
