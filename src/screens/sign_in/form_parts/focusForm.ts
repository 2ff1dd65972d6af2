import { AccessibilityInfo, type View } from 'react-native';

/** Screen readers go on reading at the heading of the form that has just appeared. */
export function focusForm(heading: View | null) {
  if (heading) AccessibilityInfo.sendAccessibilityEvent(heading, 'focus');
}
