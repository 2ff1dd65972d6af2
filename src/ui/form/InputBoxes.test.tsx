import { beforeAll, expect, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { applyTranslations } from '@/core/texts/i18n';
import { InputBoxes } from './InputBoxes';
import { readCode } from './readCode';

beforeAll(() => applyTranslations({}));

test.each([
  ['one more digit', '12', '123', '123'],
  ['a digit taken back', '12', '1', '1'],
  ['a code with spaces and dashes', '', ' 12-34 ', '1234'],
  ['a whole code after a few digits', '12', '129876', '9876'],
  ['more than fits', '', '123456', '1234'],
  ['a fifth digit', '1234', '12345', '1234'],
])('reads %s', (_name, before, changed, code) => {
  expect(readCode(before, changed, 4)).toBe(code);
});

function Code({ initial }: { initial: string }) {
  const [code, setCode] = useState(initial);
  return <InputBoxes cellCount={4} value={code} onChange={setCode} />;
}

test('a tap on a cell takes back what stands from there on', () => {
  render(<Code initial="1234" />);
  const input = screen.getByLabelText('buttons.code');
  fireEvent(screen.getByTestId('code-cells'), 'layout', {
    nativeEvent: { layout: { x: 0, y: 0, width: 296, height: 65 } },
  });
  fireEvent(input, 'pressOut', { nativeEvent: { locationX: 100 } });
  expect(input.props.value).toBe('1');
  fireEvent(input, 'pressOut', { nativeEvent: { locationX: 280 } });
  expect(input.props.value).toBe('1');
});
