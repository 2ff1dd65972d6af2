import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import type { Counters } from './counters';

export const CounterStrip = memo(function CounterStrip({ counters }: { counters: Counters }) {
  return (
    <View style={styles.strip}>
      {counters.map((counter, place) => (
        <View key={place} style={[styles.slot, places[place]]}>
          {counter && <Text style={styles.number}>{counter.text}</Text>}
          {counter?.icon}
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', marginTop: calcWidth(4), marginHorizontal: calcWidth(4) },
  slot: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, height: 20 },
  middle: { justifyContent: 'center' },
  end: { justifyContent: 'flex-end' },
  number: { color: colors.text, fontFamily: fontFamilies.Arimo, fontSize: fontSizes.s12 },
});

const places = [undefined, styles.middle, styles.end];
