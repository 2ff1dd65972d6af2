/** Small pictures from all along a video, for whoever looks for a place in it. */
export type FilmFrames = (address: string, duration: number, count: number) => Promise<string[]>;
