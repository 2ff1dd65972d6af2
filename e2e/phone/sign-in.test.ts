import { journey } from './journey';

const invitation = 'vesks://open?action=joinOrganization&code=TANSY9';

journey('who signs in by e-mail stays signed in when the app has ended', async ({ phone }) => {
  await phone.open();
  await phone.press('Sign in');
  await phone.type('email-button', 'ana@acme.test');
  await phone.type('password-button', 'canoe-lift-7');
  await phone.press('Continue');
  await phone.waitFor('My feed');

  phone.kill();
  await phone.open();
  await phone.waitFor('My feed');

  // An iPhone keeps the token, but the next owner of the phone is somebody else.
  phone.uninstall();
  await phone.open();
  await phone.waitFor('Create an account');
});

for (const provider of ['Microsoft', 'Google', 'Apple']) {
  journey(`an invitation outlives the sign-in with ${provider}`, async ({ phone }) => {
    phone.device.email = 'ben@acme.test';
    await phone.open({ link: invitation });
    await phone.press('Sign in');
    await phone.press(`Sign in with ${provider}`);
    await phone.waitFor('Welcome to Tansyholt Printworks');
  });
}

journey('an invitation outlives a link that only opens the app', async ({ phone }) => {
  phone.device.email = 'ben@acme.test';
  await phone.open({ link: invitation });
  await phone.waitFor('You’re invited');
  phone.background();
  await phone.open({ link: 'vesks://open' });
  await phone.press('Sign in');
  await phone.press('Sign in with Microsoft');
  await phone.waitFor('Welcome to Tansyholt Printworks');
});
