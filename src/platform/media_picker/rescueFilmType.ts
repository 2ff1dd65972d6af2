/**
 * Hands over what was being filmed when the app ended, if there is something, and forgets it once it is kept.
 * For the start of the app: what earlier runs have left of other films is deleted.
 */
export type RescueFilm = (keep: (address: string) => Promise<void>) => Promise<void>;
