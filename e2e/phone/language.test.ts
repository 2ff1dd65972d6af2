import assert from 'node:assert/strict';
import { journey } from './journey';

journey(
  'a Hebrew phone starts in Hebrew, and follows its link once',
  async ({ phone, backend }) => {
    phone.device.language = 'he-IL';
    await phone.open({
      token: await backend.signIn('ana@acme.test'),
      link: 'vesks://open?action=createVesk',
    });
    await phone.waitFor('מתחילים');
    assert.equal(phone.device.isRtl, true);
    await phone.back();
    await phone.waitFor('הפיד שלי');
  },
);
