const drawings = {
  back: 'M12 19l-7-7 7-7M19 12H5',
  play: 'M6 4.5l13 7.5-13 7.5z',
  pause: 'M8.5 6v12M15.5 6v12',
  sound: 'M4 9.5v5h3.5l4.5 4v-13l-4.5 4zM16 9a4.5 4.5 0 0 1 0 6M18.5 6a9 9 0 0 1 0 12',
  silence: 'M4 9.5v5h3.5l4.5 4v-13l-4.5 4zM16.5 9.5l5 5M21.5 9.5l-5 5',
  whole: 'M9 4H4v5M15 4h5v5M4 15v5h5M20 15v5h-5',
  part: 'M4 9h5V4M20 9h-5V4M9 20v-5H4M15 20v-5h5',
};

/** Signs of the learners' pages, drawn like those of the app. */
export const icon = (name: keyof typeof drawings) =>
  `<svg class="icon ${name}" viewBox="0 0 24 24" aria-hidden="true"><path d="${drawings[name]}"/></svg>`;
