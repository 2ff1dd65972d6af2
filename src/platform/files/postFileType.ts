import type { SendOptions } from './putSliceType';

interface FileForm {
  /** Precede the file. */
  fields: Record<string, string>;
  /** The file itself, where there is one: in browsers. */
  file?: Blob | null;
  /** Local address of the file. */
  address: string;
  name: string;
  /** Media type. */
  type: string;
}

/** Posts a file in a form to a whole address, without any header of the app. */
export type PostFile = (
  url: string,
  form: FileForm,
  options: SendOptions,
) => Promise<{ status: number; body: unknown }>;
