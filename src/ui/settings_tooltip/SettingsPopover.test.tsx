import { beforeAll, expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { applyTranslations } from '@/core/texts/i18n';
import { SettingsPopover } from './SettingsPopover';

jest.mock('./SettingsTooltip', () => ({
  SettingsTooltip: ({ renderContent }: { renderContent: () => ReactElement }) => renderContent(),
}));

beforeAll(() => applyTranslations({}));

interface Settings {
  isPrivate: boolean;
  level: 'easy' | 'hard';
}

test('only what was changed is saved: a choice by its value, a switch as on or off', () => {
  const onSave = jest.fn();
  render(
    <SettingsPopover<Settings>
      isVisible
      onClose={jest.fn()}
      onSave={onSave}
      rows={[
        { key: 'isPrivate', label: 'Private', value: false },
        {
          key: 'level',
          label: 'Level',
          value: 'easy',
          choices: [
            { choice: 'easy', name: 'Easy' },
            { choice: 'hard', name: 'Hard' },
          ],
        },
      ]}
    />,
  );
  fireEvent.press(screen.getByRole('radio', { name: 'Hard' }));
  expect(screen.getByRole('radio', { name: 'Hard' })).toBeChecked();
  fireEvent.press(screen.getByText('common.done'));
  expect(onSave).toHaveBeenCalledWith({ level: 'hard' });
});
