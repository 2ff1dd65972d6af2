const KEY = 'guest';

function read() {
  const fresh = 1e9 + Math.floor(Math.random() * 1e9);
  try {
    const known = Number(localStorage.getItem(KEY));
    if (known > 0) return { number: known, isKnown: true };
    localStorage.setItem(KEY, String(fresh));
  } catch {
    // Without storage each visit is a new guest.
  }
  return { number: fresh, isKnown: false };
}

/** Guests keep their number, so that a second visit is no second learner. */
export const guest = read();

/** The next page belongs to somebody else. */
export function forgetGuest() {
  try {
    localStorage.removeItem(KEY);
  } catch {
    // Nothing was kept.
  }
}
