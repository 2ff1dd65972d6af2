import { isOpen, navigate, replace } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';

/** Opens the hub of the playlist in work. Its creation, if it lies below, is over: no way leads back. */
export function openPlaylistHub() {
  const { StackName } = Routes.EditPlaylistStack;
  (isOpen(Routes.CreatePlaylistStack.StackName) ? replace : navigate)(StackName);
}
