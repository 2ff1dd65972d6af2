import { expect, test } from '@jest/globals';
import getConfig from '../../../app.config';
import { fontFamilies } from './theme';

test('the phone apps carry every font of the theme: a missing one would be the system’s, unseen', () => {
  const plugins = (getConfig().plugins ?? []) as [string, { fonts: string[] }][];
  const files = plugins.find(([name]) => name === 'expo-font')?.[1].fonts ?? [];
  const names = files.map(file => /(\w+)\.ttf$/.exec(file)?.[1]);
  expect(names).toEqual(expect.arrayContaining(Object.values(fontFamilies)));
});
