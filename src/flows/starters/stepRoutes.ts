import { getHomeScreen, type RouteEntry } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import type { VeskPart } from '@/data/content/records/veskRecords';

/** The steps of a vesk that a link can open. */
export const EDeepLinkSection = {
  INTRO: 'intro',
  QUESTION: 'question',
  SUMMARY: 'summary',
  ENHANCEMENTS: 'enhancements',
} as const satisfies Record<Uppercase<VeskPart | 'enhancements'>, string>;
export type EDeepLinkSection = (typeof EDeepLinkSection)[keyof typeof EDeepLinkSection];

/** Outside text; whatever names no step means the first one. */
export const toSection = (text: unknown): EDeepLinkSection =>
  Object.values(EDeepLinkSection).find(section => section === text) ?? EDeepLinkSection.INTRO;

const create = Routes.CreateVeskStack;
const edit = Routes.EditVeskStack;

/** In the order of the steps. */
export const createScreen = {
  intro: create.VeskTellYourStory,
  question: create.VeskEditQuestion,
  summary: create.CreateSummaryNotes,
  enhancements: create.VesksMagic,
} satisfies Record<EDeepLinkSection, string>;
const createSteps = Object.values(createScreen);
const editScreen = {
  intro: edit.EditMedia,
  question: edit.VeskEditQuestion,
  summary: edit.EditSummaryNotes,
  enhancements: edit.EditEnhancements,
} satisfies Record<EDeepLinkSection, string>;

/** A vesk filled in beforehand, opened at a step: back leads through the earlier steps home. */
export const getCreateRoutes = (section: EDeepLinkSection): RouteEntry[] => [
  getHomeScreen(),
  ...createSteps.slice(0, createSteps.indexOf(createScreen[section]) + 1).map(screen => ({
    name: create.StackName,
    params: { screen, params: { isPrefilled: true } },
  })),
];

/** One section of a vesk: back leads to the hub of all its sections, and from there home. */
export const getEditRoutes = (section: EDeepLinkSection, veskId: number): RouteEntry[] => [
  getHomeScreen(),
  ...[edit.EditMain, editScreen[section]].map(screen => ({
    name: edit.StackName,
    params: { screen, params: { isEditMode: true, veskId } },
  })),
];
