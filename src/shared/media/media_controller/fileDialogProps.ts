import type { FileTypesForWeb } from '@/data/uploads/media_files/formatFileTypesForWeb';

export interface FileDialogProps {
  /** Takes what opens the dialog, to be called while a press is handled; gives the end. */
  register: (open: () => void) => () => void;
  types: FileTypesForWeb;
  onFile: (file: File) => void;
}
