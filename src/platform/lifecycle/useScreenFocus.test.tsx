import { expect, jest, test } from '@jest/globals';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { useFrontEffect } from './useScreenFocus';

test('an effect lasts while its screen is in front, which draws nothing anew', () => {
  const Stack = createStackNavigator();
  const navigation = createNavigationContainerRef<Record<string, undefined>>();
  const log: string[] = [];
  const effect = () => {
    log.push('begins');
    return () => void log.push('ends');
  };
  const draw = jest.fn();
  function Below() {
    draw();
    useFrontEffect(effect);
    return null;
  }
  const { unmount } = render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Below">{() => <Below />}</Stack.Screen>
        <Stack.Screen name="Above">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const drawn = draw.mock.calls.length;
  act(() => navigation.navigate('Above'));
  expect(log).toEqual(['begins', 'ends']);
  act(() => navigation.goBack());
  unmount();
  expect(log).toEqual(['begins', 'ends', 'begins', 'ends']);
  expect(draw).toHaveBeenCalledTimes(drawn);
});
