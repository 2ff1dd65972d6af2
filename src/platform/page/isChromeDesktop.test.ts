import { expect, test } from '@jest/globals';
import { isChromeDesktop } from './isChromeDesktop';

const chrome = 'Mozilla/5.0 (X11; Linux x86_64) AppleWebKit/537.36 Chrome/140.0 Safari/537.36';

test.each([
  ['Chrome', chrome, true],
  ['Edge', `${chrome} Edg/140.0`, false],
  ['Opera', `${chrome} OPR/120.0`, false],
  ['Chromium', chrome.replace('Chrome/', 'Chromium/140.0 Chrome/'), false],
  ['Chrome on a phone', chrome.replace('X11; Linux x86_64', 'Linux; Android 15'), false],
  ['Safari', 'Mozilla/5.0 (Macintosh) AppleWebKit/605 Version/18 Safari/605', false],
  ['Firefox', 'Mozilla/5.0 (X11; rv:140.0) Gecko/20100101 Firefox/140.0', false],
  ['nothing', '', false],
])('%s', (_name, userAgent, isIt) => expect(isChromeDesktop(userAgent)).toBe(isIt));
