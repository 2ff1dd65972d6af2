import type { FileDialogProps } from './fileDialogProps';

/** Phones have their gallery. */
export const FileDialog = (_props: FileDialogProps) => null;
