const hues = [215, 265, 320, 20, 45, 150, 190];

/** A pale tile that stands where a panel has no helper to show. `number` is 1 to 7. */
export const drawHelperPlaceholder = (number: number) => {
  const hue = hues[number - 1];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="436" height="616" viewBox="0 0 218 308"><rect width="218" height="308" fill="hsl(${hue} 60% 95%)"/><g fill="hsl(${hue} 55% 90%)"><circle cx="${40 + number * 20}" cy="90" r="52"/><path d="M0 214q54-46 109-6t109-14v114H0Z"/></g></svg>`;
};
