import type { Frame, Locator, Page } from '@playwright/test';
import { hideWords } from './hideWords.ts';

export interface Still {
  picture: Buffer;
  /** Where the finger presses before the next one comes, in points of the page. */
  press?: { x: number; y: number };
}

/** Time for what comes in gently. */
const SETTLED_MS = 1500;

/** Takes a picture of each screen on the way through the app, without words. */
export class Recorder {
  readonly stills: Still[] = [];

  constructor(private readonly page: Page) {}

  /** The screen as it is, then a press that leads on. */
  async press(target: Locator) {
    const box = (await target.boundingBox())!;
    await this.take({ x: box.x + box.width / 2, y: box.y + box.height / 2 });
    await target.click();
  }

  async take(press?: Still['press']) {
    await this.page.waitForTimeout(SETTLED_MS);
    const frames = this.page.frames().filter((frame: Frame) => frame.url().startsWith('http'));
    await Promise.all(frames.map(frame => frame.evaluate(hideWords)));
    this.stills.push({ picture: await this.page.screenshot(), press });
  }
}
