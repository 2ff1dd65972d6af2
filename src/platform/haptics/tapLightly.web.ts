/** Some browsers on phones can vibrate. */
export function tapLightly() {
  navigator.vibrate?.(10);
}
