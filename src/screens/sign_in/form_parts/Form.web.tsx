import { useCallback } from 'react';
import { View, type ViewProps } from 'react-native';

const stay = (event: Event) => event.preventDefault();

/**
 * A form to the browser too: password managers look for one, and offer to save what it held. Its
 * fields and buttons send by themselves; the browser must not leave the page.
 */
export function Form(props: ViewProps) {
  const watch = useCallback((element: unknown) => {
    const form = element as HTMLFormElement | null;
    form?.addEventListener('submit', stay);
    return () => form?.removeEventListener('submit', stay);
  }, []);
  return <View ref={watch} role="form" {...props} />;
}
