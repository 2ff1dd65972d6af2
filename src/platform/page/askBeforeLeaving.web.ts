/**
 * The browser asks before it closes or reloads the page while work is unsaved. Returns the way to let
 * go.
 */
export function askBeforeLeaving(isUnsaved = () => true): () => void {
  const ask = (event: BeforeUnloadEvent) => {
    if (isUnsaved()) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
}
