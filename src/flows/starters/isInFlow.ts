import { getCurrentRoutes } from '@/core/navigation/currentRoutes';
import { Routes } from '@/core/routes/Routes';

const creationStacks: string[] = [
  Routes.CreateVeskStack.StackName,
  Routes.CreatePlaylistStack.StackName,
  Routes.CreateQuizStack.StackName,
];
const editionStacks: string[] = [
  Routes.EditVeskStack.StackName,
  Routes.EditPlaylistStack.StackName,
  Routes.EditQuizStack.StackName,
];

// The flows are entries of the main stack, which is the root's only screen.
const isCurrent = (stacks: string[]) => stacks.includes(getCurrentRoutes()[1]);

export const getIsInCreationStack = () => isCurrent(creationStacks);
export const getIsInEditionStack = () => isCurrent(editionStacks);
