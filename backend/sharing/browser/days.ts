import { dayOf } from '../dayOf';

/** The server doesn't know where its readers are. */
export function showOwnDays() {
  for (const time of document.querySelectorAll('time')) {
    time.textContent = dayOf(time.dateTime, document.documentElement.lang);
  }
}
showOwnDays();
