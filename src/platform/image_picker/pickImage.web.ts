import type { PickImage } from './pickedImage';

/** To be called while a press is handled: browsers open no file dialog otherwise. */
export const pickImage: PickImage = () =>
  new Promise(resolve => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.addEventListener('cancel', () => resolve(null));
    input.addEventListener('change', () => {
      const file = input.files?.[0];
      resolve(file ? { uri: file, size: file.size } : null);
    });
    input.click();
  });
