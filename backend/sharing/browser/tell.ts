import { settings } from './settings';

/** Guests keep their number, so that a second visit is no second learner. */
function readGuest() {
  const fresh = 1e9 + Math.floor(Math.random() * 1e9);
  try {
    const known = Number(localStorage.getItem('guest'));
    if (known > 0) return known;
    localStorage.setItem('guest', String(fresh));
  } catch {
    // Without storage each visit is a new guest.
  }
  return fresh;
}

const guest = readGuest();
const token = new URLSearchParams(location.search).get('token');

/** Signed out, closed or deleted meanwhile. */
const isShut = (status: number) => [401, 403, 404].includes(status);

/** Tells the server what the learner does. Previews are answered, not counted. */
export async function tell<Answer>(kind: string, fields: object = {}): Promise<Answer> {
  const { isPreview, playlist } = settings;
  const answer = await fetch('/learner/steps', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({
      kind,
      guest,
      playlist,
      ...(isPreview && { isPreview, token }),
      ...fields,
    }),
  });
  if (isShut(answer.status) && !isPreview) {
    // The page itself says what stands in the way. All that was typed is there again afterwards.
    location.reload();
    return new Promise(() => undefined);
  }
  if (!answer.ok) throw new Error(String(answer.status));
  return answer.json();
}
