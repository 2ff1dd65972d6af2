import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Canvas } from '../canvas/Canvas';
import { editorTones } from '../kit/editorTones';

/** What the panels leave of the screen. */
export function CanvasArea() {
  const [room, setRoom] = useState<{ width: number; height: number }>();
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={styles.area}>
      {room && <Canvas room={room} />}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, minWidth: 0, backgroundColor: editorTones.ground },
});
