import { beforeAll, expect, test } from '@jest/globals';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { navigationRef } from '@/core/navigation/navigate';
import { applyTranslations } from '@/core/texts/i18n';
import { BackButton } from './BackButton';

beforeAll(() => applyTranslations({}));

const Stack = createStackNavigator();
const dataSet = { cy: 'back' };
const Screen = () => <BackButton dataSet={dataSet} />;

function show(screens: string[]) {
  const tracked: unknown[] = [];
  const reducer = (_state = null, action: UnknownAction) => {
    if (action.type === 'appActivity/trackEvent') tracked.push(action.payload);
    return null;
  };
  render(
    <Provider store={configureStore({ reducer })}>
      <NavigationContainer
        ref={navigationRef}
        initialState={{ routes: screens.map(name => ({ name })) }}
      >
        <Stack.Navigator>
          {['HomeDrawer', 'Quiz', 'Question'].map(name => (
            <Stack.Screen key={name} name={name} component={Screen} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const openScreens = () => navigationRef.getRootState()!.routes.map(route => route.name);
  return { tracked, openScreens };
}

const lastButton = () => screen.getAllByTestId('back').at(-1)!;

test('a double tap leaves one screen', () => {
  const { tracked, openScreens } = show(['HomeDrawer', 'Quiz', 'Question']);
  const button = lastButton();
  fireEvent.press(button);
  fireEvent.press(button);
  expect(openScreens()).toEqual(['HomeDrawer', 'Quiz']);
  expect(tracked).toEqual([{ event: 'navigate_back', props: { page_title: 'Question' } }]);
});

test('leads home from a screen with nothing behind it', () => {
  const { tracked, openScreens } = show(['Question']);
  fireEvent.press(lastButton());
  expect(openScreens().at(-1)).toBe('HomeDrawer');
  expect(tracked).toHaveLength(1);
});
