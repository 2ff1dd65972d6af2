import type { FilmFrames } from './filmFramesType';

/** Phones trim elsewhere, so nobody looks for a place in the film here. */
export const filmFrames: FilmFrames = async () => [];
