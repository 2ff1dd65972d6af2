/** Of other makers, although they call themselves Chrome too. */
const others = ['Edg', 'OPR', 'Chromium', 'Arc'];

/** The timeline editor runs nowhere else. */
export const isChromeDesktop = (userAgent: string) =>
  userAgent.includes('Chrome') &&
  userAgent.includes('Safari') &&
  !others.some(other => userAgent.includes(other)) &&
  !/Mobi|Android/i.test(userAgent);

export const getIsChromeDesktop = () => isChromeDesktop(globalThis.navigator?.userAgent ?? '');
