import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { G } from 'react-native-svg';
import { LessonNotes } from '@/assets/landing/LessonNotes';
import { LessonQuestion } from '@/assets/landing/LessonQuestion';
import { LessonVideo } from '@/assets/landing/LessonVideo';
import { shadowOf } from '@/assets/landing/shadowOf';
import { Looping } from '@/ui/looping/Looping';

/** What a vesk is made of: a video, a question and notes. It takes the room that it is given. */
export const LandingPicture = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View aria-hidden pointerEvents="none" style={style}>
    <Looping isReturning duration={4200} style={StyleSheet.absoluteFill} y={-5}>
      <Layer>
        <G x={46} y={16}>
          {shadowOf({ width: 200, height: 290, rx: 24 })}
          <LessonVideo />
        </G>
      </Layer>
    </Looping>
    <Looping isReturning duration={3400} style={StyleSheet.absoluteFill} y={-9}>
      <Layer>
        <G transform="translate(212 204) scale(0.88)">
          {shadowOf({ width: 157, height: 192, rx: 20 })}
          <LessonQuestion />
        </G>
      </Layer>
    </Looping>
    <Looping isReturning duration={3900} style={StyleSheet.absoluteFill} y={-7}>
      <Layer>
        <G transform="translate(12 270) rotate(-7) scale(0.9)">
          {shadowOf({ width: 120, height: 120, rx: 18 })}
          <LessonNotes />
        </G>
      </Layer>
    </Looping>
  </View>
);

/** All parts are drawn on one area, so they keep their places at any size. */
const Layer = ({ children }: { children: ReactNode }) => (
  <Svg width="100%" height="100%" viewBox="0 0 360 400" style={styles.layer}>
    {children}
  </Svg>
);

// Shadows reach over the edge.
const styles = StyleSheet.create({ layer: { overflow: 'visible' } });
