import { guest } from './guest';
import { settings } from './settings';
import { handVisitOn } from './visit';

const token = new URLSearchParams(location.search).get('token');

/** Signed out, closed or deleted meanwhile. */
const isShut = (status: number) => [401, 403, 404].includes(status);

/** Tells the server what the learner does. Previews are answered, not counted. */
export async function tell<Answer>(kind: string, fields: object = {}): Promise<Answer> {
  const { isInApp, playlist } = settings;
  const answer = await fetch('/learner/steps', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({
      kind,
      guest: guest.number,
      playlist,
      ...(isInApp && { isPreview: true, token }),
      ...fields,
    }),
  });
  if (isShut(answer.status) && !isInApp) {
    // The page itself says what stands in the way. All that was typed is there again afterwards.
    handVisitOn();
    location.reload();
    return new Promise(() => undefined);
  }
  if (!answer.ok) throw new Error(String(answer.status));
  return answer.json();
}
