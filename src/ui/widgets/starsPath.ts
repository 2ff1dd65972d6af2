// x, y, outer radius, turn in degrees. The middle belongs to the content.
const STARS = [
  [34, 76, 20, 0],
  [350, 72, 13, 12],
  [334, 122, 24, -8],
  [20, 130, 11, 20],
  [358, 178, 14, 5],
  [30, 200, 17, -14],
  [346, 236, 10, 10],
  [16, 256, 10, 0],
  [36, 318, 22, 8],
  [344, 306, 19, -12],
  [360, 372, 12, 15],
  [18, 388, 12, -6],
] as const;

const star = ([x, y, radius, turn]: (typeof STARS)[number]) => {
  const points = Array.from({ length: 10 }, (_, index) => {
    const angle = ((index * 36 + turn - 90) * Math.PI) / 180;
    const reach = index % 2 === 0 ? radius : radius * 0.42;
    return `${(x + reach * Math.cos(angle)).toFixed(1)} ${(y + reach * Math.sin(angle)).toFixed(1)}`;
  });
  return `M${points.join('L')}z`;
};

/** On an area of 377 by 423. */
export const starsPath = STARS.map(star).join('');
