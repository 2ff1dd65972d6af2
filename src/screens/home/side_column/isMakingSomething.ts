import { navigationRef } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';

const { CreateVeskStack, CreatePlaylistStack, CreateQuizStack } = Routes;
const beginnings: string[] = [
  CreateVeskStack.CreateVeskInfo,
  CreatePlaylistStack.CreatePlaylistInfo,
];
const names = [CreateVeskStack, CreatePlaylistStack, CreateQuizStack].flatMap((stack): string[] =>
  Object.values(stack),
);

/** The screen in front belongs to a creation that is past its introduction. */
export function isMakingSomething() {
  const name = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
  return name !== undefined && names.includes(name) && !beginnings.includes(name);
}
