import { afterEach, beforeEach, jest } from '@jest/globals';

/**
 * For a whole file of tests: pauses of a second and more, such as those between attempts, are a hundred
 * times shorter. Answers the clock as it was.
 */
export function hurryPauses(times = 100) {
  const { setTimeout: wait } = globalThis;
  beforeEach(() => {
    jest
      .spyOn(globalThis, 'setTimeout')
      .mockImplementation(((run: () => void, ms = 0) =>
        wait(run, ms >= 1000 ? ms / times : ms)) as typeof setTimeout);
  });
  afterEach(() => void jest.restoreAllMocks());
  return wait;
}
