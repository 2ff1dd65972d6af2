/** The new window knows nothing of this one. */
export function openWindow(address: string): void {
  window.open(address, '_blank', 'noopener,noreferrer');
}
