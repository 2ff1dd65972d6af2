import { plainApi } from '@/core/http/plainApi';
import { NoSuchRecord } from '@/core/errors/failureOf';
import { BASE_BACKEND_URL, harmlessTwice, tokenRef, VesksApi } from '@/core/http/vesksApi';
import { changesInOrder } from '@/core/http/changesInOrder';
import type {
  IntroEnhancementRecord,
  MediaRecord,
  QuestionSuggestions,
  SubtitlesLine,
  SubtitlesRecord,
  SubtitlesWithLines,
  VeskRecord,
  VeskSection,
} from '@/data/content/records/veskRecords';

const COMMON_SERVICES = `${BASE_BACKEND_URL}/api/common_services`;

/** Ids come from links and messages too: into a path go whole numbers only. */
export const pathId = (id: number) => {
  if (!Number.isSafeInteger(Number(id))) throw new NoSuchRecord();
  return String(id);
};
const veskPath = (id: number, section = '') =>
  `/vesks/${pathId(id)}/${section ? `${section}/` : ''}`;

type VeskExtension = 'enhancements' | 'subtitles';
export const ALL_EXTENSIONS: VeskExtension[] = ['enhancements', 'subtitles'];

interface VesksFilter {
  search?: string;
  isWithoutEmptyVesks?: boolean;
  page?: number;
  pageSize?: number;
}

export const fetchVesks = (
  organization: number,
  { search, isWithoutEmptyVesks, page, pageSize }: VesksFilter = {},
) =>
  VesksApi.get<{ results: VeskRecord[]; next: string | null }>('/vesks/', {
    params: {
      pagination: true,
      organization,
      search: search || undefined,
      without_empty_vesks: isWithoutEmptyVesks || undefined,
      page: page || undefined,
      page_size: pageSize || undefined,
    },
  });

export const fetchVesk = (id: number, { extend }: { extend?: VeskExtension[] } = {}) =>
  VesksApi.get<VeskRecord>(`${veskPath(id)}${extend ? `?extend=${extend.join(',')}` : ''}`);

type NewVesk = Partial<VeskRecord> & Pick<VeskRecord, 'organization'>;
export const createVesk = (vesk: NewVesk) => VesksApi.post<VeskRecord>('/vesks/', vesk);

const inOrder = changesInOrder();
export const updateVeskData = (id: number, changes: Partial<VeskRecord>) =>
  inOrder(id, () => VesksApi.patch<VeskRecord>(veskPath(id), changes));

export const resetVeskCover = (id: number) =>
  updateVeskData(id, { cover: null, cover_url: null, linked_cover_url: null });

export const deleteVesk = (id: number) => VesksApi.delete(veskPath(id));

/** Saves a vesk of a quiz whole, with all its sections. One that is made by this call is in no list. */
export async function postAndUpdateVesk(sent: object): Promise<{ data: VeskRecord }> {
  const { data } = await VesksApi.post<VeskRecord & { vesk: number }>(
    '/create_or_update_vesk/',
    sent,
    'id' in sent ? harmlessTwice : undefined,
  );
  // Elsewhere `vesk` names the vesk of a share: here it is the share's id.
  const { vesk: vesk_preview, ...vesk } = data;
  return { data: { ...vesk, vesk_preview } };
}

/** A media record as the upload answered it, or the task of an uploaded video. */
export type IntroSectionBody = { media: MediaRecord } | { task_id: string };
export const editVeskIntro = (id: number, section: IntroSectionBody) =>
  VesksApi.post<VeskSection>(veskPath(id, 'intro'), section, harmlessTwice);
export const editVeskQuestion = (id: number, section: object) =>
  VesksApi.post<VeskSection>(veskPath(id, 'question'), section, harmlessTwice);
export const editVeskSummary = (id: number, section: object) =>
  VesksApi.post<VeskSection>(veskPath(id, 'summary'), section, harmlessTwice);

export const deleteVeskIntro = (id: number) => VesksApi.delete(veskPath(id, 'intro'));
export const deleteVeskQuestion = (id: number) => VesksApi.delete(veskPath(id, 'question'));
export const deleteVeskSummary = (id: number) => VesksApi.delete(veskPath(id, 'summary'));

const ofTask = (task_id: string) => ({ params: { task_id } });

/** Nobody asks for it yet: an intro brings its media along. */
export const getUploadedVideoByTaskId = (taskId: string) =>
  VesksApi.get<{ media: Pick<MediaRecord, 'id'> }>('/task_result/', ofTask(taskId));

export const getIntroMediaEnhancementsByTaskId = (taskId: string) =>
  VesksApi.get<IntroEnhancementRecord[]>('/media/', ofTask(taskId));
/** Each version or track that is enabled disables others, so the order of all of them counts. */
const choicesInOrder = changesInOrder();
const ALL_CHOICES = 0;
export const saveMediaChanges = (id: number, changes: Partial<IntroEnhancementRecord>) =>
  choicesInOrder(ALL_CHOICES, () => VesksApi.patch(`/media/${pathId(id)}/`, changes));

export const getIntroMediaSubtitlesByTaskId = (taskId: string) =>
  VesksApi.get<SubtitlesRecord[]>('/subtitles/', ofTask(taskId));
/** Has the server detect the spoken language. */
export const defineSubtitlesLocale = (taskId: string) =>
  plainApi.post<{ subtitles: SubtitlesRecord[] }>(
    `${COMMON_SERVICES}/content/subtitles/define_locale`,
    { taskId },
  );
export const getSubtitlesLines = (id: number) =>
  VesksApi.get<SubtitlesWithLines>(`/subtitles/${pathId(id)}/get_lines/`);
const linesInOrder = changesInOrder();
export const updateSubtitlesLines = (id: number, lines: SubtitlesLine[]) =>
  linesInOrder(id, () => VesksApi.patch(`/subtitles/${pathId(id)}/patch_lines/`, { lines }));
export const setSubtitlesEnabled = (id: number, enabled: boolean) =>
  choicesInOrder(ALL_CHOICES, () => VesksApi.patch(`/subtitles/${pathId(id)}/`, { enabled }));
/** Orders subtitles in one more language. */
export const generateSubtitles = (order: {
  taskId: string;
  locale: string;
  sourceLocale?: string | null;
}) =>
  VesksApi.post('/subtitles/translate/', undefined, {
    params: {
      task_id: order.taskId,
      locale: order.locale,
      source_locale: order.sourceLocale ?? undefined,
    },
  });

export const getSummarySuggestion = (taskId: string) =>
  VesksApi.get<string[]>('/suggestions/summary/', ofTask(taskId));
export const getQuestionSuggestion = (taskId: string) =>
  VesksApi.get<QuestionSuggestions>('/suggestions/question/', ofTask(taskId));

/** Has the knowledge service read the vesks anew. */
export const reindexVesks = (body: { veskIds: number[] }) =>
  plainApi.post(`${COMMON_SERVICES}/knowledge/vesks/index`, body, {
    headers: { Authorization: `Bearer ${tokenRef.current ?? ''}` },
  });

export const transactionalVeskCreated = (body: { veskId: number }) =>
  VesksApi.post('/common_services/transactional/vesk/created', body);

export const copyVesk = (body: {
  vesk: number;
  organization?: number;
  owner?: number;
  cloned_vesk_name?: string;
}) => VesksApi.post<{ clone_id: number }>('/clone_vesk/', body);
