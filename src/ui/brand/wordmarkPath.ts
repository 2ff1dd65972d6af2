/** The product's name, drawn with a round pen 13 wide on an area of 270 by 92. */
export const wordmarkPath =
  'M8 36l20 48 20-48M64 60h44a22 24 0 1 0-7 17M157 44c-4-5-9-8-16-8-9 0-15 5-15 12 0 16 32 8 32 24 0 7-7 12-16 12-8 0-14-3-18-9M177 8v76M207 36l-30 27M189 53l20 31M261 44c-4-5-9-8-16-8-9 0-15 5-15 12 0 16 32 8 32 24 0 7-7 12-16 12-8 0-14-3-18-9';
