import { afterEach, beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { applyTranslations } from '@/core/texts/i18n';
import { ModalHost } from '@/ui/modal/ModalHost';
import { createAppStore } from '@/root/store/createAppStore';
import { gallerySections } from './gallerySections';

// Its native half is missing here.
jest.mock('expo-notifications', () => ({}));
beforeAll(() => applyTranslations({}));
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const Stack = createStackNavigator();

// Browsers never run the files that are meant for phones alone.
test.each(gallerySections)('$title can be drawn on phones', ({ Examples }) => {
  render(
    <Provider store={createAppStore().store}>
      <NavigationContainer>
        <ModalHost>
          <Stack.Navigator>
            <Stack.Screen name="Examples" component={Examples} />
          </Stack.Navigator>
        </ModalHost>
      </NavigationContainer>
    </Provider>,
  );
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getAllByTestId(/^example: /).length).toBeGreaterThan(0);
});
