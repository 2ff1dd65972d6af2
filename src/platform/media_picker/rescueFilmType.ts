/**
 * Hands over what was being filmed or picked when the system ended the app, if there is something, and forgets
 * it once it is kept. For the start of the app: what earlier runs have left of other films is deleted.
 */
export type RescueFilm = (
  keep: (address: string, seconds: number) => Promise<void>,
) => Promise<void>;
