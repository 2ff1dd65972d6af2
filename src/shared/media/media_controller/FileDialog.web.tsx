import { useEffect, useRef } from 'react';
import type { FileDialogProps } from './fileDialogProps';

/** Never seen: only the browser's file dialog that it opens. */
export function FileDialog({ register, types, onFile }: FileDialogProps) {
  const input = useRef<HTMLInputElement>(null);
  useEffect(() => register(() => input.current?.click()), [register]);
  const accept = Object.entries(types).flatMap(([type, extensions]) =>
    extensions.length ? extensions.map(each => `.${each.replace(/^\./, '')}`) : [type],
  );
  return (
    <input
      ref={input}
      type="file"
      accept={accept.join(',')}
      tabIndex={-1}
      data-testid="file-dialog"
      style={{ display: 'none' }}
      onChange={({ currentTarget }) => {
        const file = currentTarget.files?.[0];
        // So that the same file can be chosen again.
        currentTarget.value = '';
        if (file) onFile(file);
      }}
    />
  );
}
