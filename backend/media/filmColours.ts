import { colourMatrixOf } from './readVideoFile';

/** Of all films that are made here; they say so, as browsers would else go by their size. */
export const COLOURS = 'bt709';

export const colourArguments = ['-colorspace', '-color_primaries', '-color_trc'].flatMap(key => [
  key,
  COLOURS,
]);

/** For ffmpeg's filter "scale": the colours of a file as browsers show them. */
export const keepColoursOf = async (file: string) =>
  `in_color_matrix=${await colourMatrixOf(file)}:out_color_matrix=${COLOURS}`;
