import type { PhoneSystem } from './PhoneSystem';

/** Signs in at a provider's page as `email`, and gives the address that leads back to the app. */
async function signInAt(address: string, email: string) {
  const known = new URLSearchParams({ prompt: 'none', login_hint: email });
  let answer = await fetch(`${address}&${known}`, { redirect: 'manual' });
  if (answer.ok) {
    // Apple's page posts its answer on by a form.
    const page = await answer.text();
    const [, to] = /<form[^>]* action="([^"]+)"/.exec(page)!;
    const fields = [...page.matchAll(/name="([^"]+)" value="([^"]*)"/g)];
    const read = (text: string) =>
      text.replace(/&#(\d+);/g, (_, code: string) => String.fromCharCode(Number(code)));
    const body = new URLSearchParams(fields.map(([, name, value]) => [name, read(value)]));
    answer = await fetch(read(to), { method: 'POST', body, redirect: 'manual' });
  }
  return answer.headers.get('location')!;
}

/** The browser's sheet. An iPhone's hands the way back to its caller, Android's to every listener of links. */
export const browserModule = ({ device, emit }: PhoneSystem) => ({
  openAuthSessionAsync: async (address: string) => ({
    type: 'success',
    url: await signInAt(address, device.email),
  }),
  async openBrowserAsync(address: string) {
    void signInAt(address, device.email).then(url => {
      emit('url', { url });
      emit('appStateDidChange', { app_state: 'active' });
    });
    return { type: 'opened' };
  },
  dismissBrowser: () => undefined,
});
