/**
 * The browser's file dialog; null when it was left without a choice. Only while a press is handled, or
 * shortly after: browsers open none by themselves.
 */
export const chooseFile = (accept: string): Promise<File | null> =>
  new Promise(resolve => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    input.addEventListener('cancel', () => resolve(null));
    input.addEventListener('change', () => resolve(input.files?.[0] ?? null));
    input.click();
  });
