import { beforeAll, expect, jest, test } from '@jest/globals';
import { connectCore } from '@/core/host/host';
import { holdUnsavedWork } from '@/core/unsaved_work/unsavedWork';
import { showAlert } from '@/platform/alert/showAlert';
import { restartApp } from '@/platform/restart/restartApp';
import { applyTranslations, i18n } from './i18n';
import { changeLanguage } from './preferredLanguage';

jest.mock('@/platform/alert/showAlert');
jest.mock('@/platform/restart/restartApp');

beforeAll(async () => {
  connectCore({
    getState: () => ({}),
    dispatch: () => undefined,
    getIdentity: () => ({ user: null, organization: {}, activeOrganizationId: 0, leadName: '' }),
  });
  jest.useFakeTimers();
  await applyTranslations({ en: { translation: {} } });
  await i18n.changeLanguage('en');
});

const choose = async (language: 'de' | 'es' | 'he') => {
  changeLanguage(language);
  await jest.runAllTimersAsync();
};

test('a phone restarts in the new language, but never ends an upload for it unasked', async () => {
  await choose('de');
  expect(restartApp).toHaveBeenCalledTimes(1);

  const letGo = holdUnsavedWork({ getParts: () => ['upload'], isOfSession: true });
  await choose('es');
  expect(i18n.language).toBe('es');
  await choose('he');
  expect(i18n.language).toBe('es');
  expect(restartApp).toHaveBeenCalledTimes(1);

  const [, leave] = jest.mocked(showAlert).mock.lastCall![0].buttons;
  leave.onPress?.();
  await jest.runAllTimersAsync();
  expect(i18n.language).toBe('he');
  expect(restartApp).toHaveBeenCalledTimes(2);
  letGo();
});
