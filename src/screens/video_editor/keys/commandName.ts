type Press = Pick<KeyboardEvent, 'key' | 'code' | 'ctrlKey' | 'metaKey' | 'shiftKey' | 'altKey'>;

/** Where English keyboards have Q and W, Hebrew ones have these signs. */
const hebrewSigns = ['KeyQ/', "KeyW'"];

/**
 * "Ctrl+Shift+Z": letters are those that stand on the keys. Only layouts without Latin ones have them where
 * English keyboards do.
 */
export function commandName({ key, code, ctrlKey, metaKey, shiftKey, altKey }: Press) {
  const isOtherScript =
    /^(?!\p{Script=Latin})\p{L}$/u.test(key) || hebrewSigns.includes(code + key);
  const name = key === ' ' ? 'Space' : isOtherScript ? code.replace('Key', '') : key;
  const held = [(ctrlKey || metaKey) && 'Ctrl', altKey && 'Alt', shiftKey && 'Shift'];
  return [...held.filter(Boolean), name.length === 1 ? name.toUpperCase() : name].join('+');
}
