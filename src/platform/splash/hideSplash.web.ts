// The splash is part of the page, so that it paints before the app's script has arrived.
const page = globalThis as { __hideSplash?: () => void };

export function hideSplash() {
  page.__hideSplash?.();
}

export function keepSplash() {}
