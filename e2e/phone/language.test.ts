import assert from 'node:assert/strict';
import { setTimeout } from 'node:timers/promises';
import { journey } from './journey';

journey('a Hebrew phone starts in Hebrew, and follows its link', async ({ phone, backend }) => {
  phone.device.language = 'he-IL';
  await phone.open({
    token: await backend.signIn('ana@acme.test'),
    link: 'vesks://open?action=createVesk',
  });
  await phone.waitFor('מתחילים');
  assert.equal(phone.device.isRtl, true);
  await phone.back();
  await phone.waitFor('הפיד שלי');
});

journey('a restart for another language does not follow the link again', async ({ phone }) => {
  await phone.open({ link: 'vesks://open?action=signup' });
  await phone.waitFor('Create your account');
  await phone.press('Back');
  await phone.press('English');
  await phone.press('Deutsch');
  // It speaks German already before.
  await phone.waitForRestart();
  await phone.waitFor('Anmelden');
  // The link would be followed about now.
  await setTimeout(500);
  assert.ok(phone.texts().includes('Anmelden'));
});
