import { localOrigin, settings } from '@/core/environment/settings';
import { plainApi } from '@/core/http/plainApi';

export interface StockPhoto {
  id: number;
  src: {
    /** The whole picture; size and crop are added to the address. */
    original: string;
  };
}

export interface StockPhotosPage {
  photos: StockPhoto[];
  total_results: number;
  /** The whole address of the following page. */
  next_page?: string;
}

const HOST = settings.stockPhotosHost || localOrigin;

export const RESULTS_PER_PAGE = 30;

interface Options {
  resultsPerPage?: number;
  orientation?: 'landscape' | 'portrait' | 'square';
}

async function get(url: string, params?: object): Promise<StockPhotosPage> {
  const key = settings.stockPhotosKey;
  const { data } = await plainApi.get<Partial<StockPhotosPage> | null>(url, {
    params,
    headers: key ? { Authorization: key } : {},
  });
  if (!Array.isArray(data?.photos)) throw new Error('The stock-photo service sent no photos.');
  return { ...data, photos: data.photos, total_results: data.total_results ?? 0 };
}

export const searchPexels = (
  query: string,
  { resultsPerPage = RESULTS_PER_PAGE, orientation }: Options = {},
) =>
  // The client would write blanks as "+".
  get(`${HOST}/v1/search?query=${encodeURIComponent(query)}`, {
    per_page: resultsPerPage,
    orientation,
  });

/** A following page, by the address that the page before it named. */
export async function searchPexelsWithUrl(url: string) {
  // The key goes to the service alone, whatever an answer names.
  if (new URL(url).origin !== new URL(HOST).origin) {
    throw new Error('The next page of photos is not on the service itself.');
  }
  return get(url);
}

/** No screen asks for these yet. */
export const searchPexelsCuratedImages = ({ resultsPerPage = RESULTS_PER_PAGE }: Options = {}) =>
  get(`${HOST}/v1/curated`, { per_page: resultsPerPage });
