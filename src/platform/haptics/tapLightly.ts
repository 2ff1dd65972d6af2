import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** A short tap under the finger. Phones without one, or set not to, do nothing. */
export function tapLightly() {
  impactAsync(ImpactFeedbackStyle.Medium).catch(() => undefined);
}
