import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { logError } from '@/core/activity/appActivitySlice';
import {
  RESULTS_PER_PAGE,
  searchPexels,
  searchPexelsWithUrl,
  type StockPhoto,
  type StockPhotosPage,
} from '@/data/uploads/media_files/searchPexels';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { tellFailure } from '@/ui/toasts/tellFailure';

const DEFAULT_QUERY = 'cover';
const DEBOUNCE_MS = 250;

interface Found {
  photos: readonly StockPhoto[];
  nextPage: string;
  hasMore: boolean;
  /** A search has ended, and what it found is all there is. */
  isEmpty: boolean;
}

const NONE: Found = { photos: [], nextPage: '', hasMore: false, isEmpty: false };

/** Searches for what is typed, and before that for the first query. */
export function useStockPhotos(defaultValue?: string | null) {
  const dispatch = useDispatch();
  const [query, setQuery] = useState(defaultValue || DEFAULT_QUERY);
  const [found, setFound] = useState(NONE);
  const [isSearching, setIsSearching] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  /** Answers to anything but the newest request are dropped. */
  const newest = useRef(0);

  const ask = async (
    request: () => Promise<StockPhotosPage>,
    before: readonly StockPhoto[],
    event: string,
  ) => {
    const number = ++newest.current;
    setIsSearching(true);
    setHasFailed(false);
    try {
      const { photos, total_results, next_page = '' } = await request();
      if (number !== newest.current) return;
      setFound({
        photos: [...before, ...photos],
        nextPage: next_page,
        hasMore: before.length + RESULTS_PER_PAGE < total_results,
        isEmpty: before.length + photos.length === 0,
      });
    } catch (error) {
      if (number !== newest.current) return;
      setFound(last => ({ ...last, hasMore: false, isEmpty: false }));
      setHasFailed(true);
      dispatch(logError({ event, error }));
      tellFailure(error);
    }
    setIsSearching(false);
  };

  const search = () => {
    if (query.trim()) {
      void ask(() => searchPexels(query), [], 'SearchOnline.debouncedSearch: error');
    } else {
      newest.current++;
      setIsSearching(false);
      setHasFailed(false);
      setFound(NONE);
    }
  };
  const searchLatest = useEffectEvent(search);
  useEffect(() => {
    const timer = setTimeout(() => searchLatest(), DEBOUNCE_MS);
    const requests = newest;
    return () => {
      clearTimeout(timer);
      requests.current++;
    };
  }, [query]);

  const showMore = () => {
    const { photos, nextPage } = found;
    if (nextPage) {
      const event = 'SearchOnline.handleShowMorePress: error';
      void ask(() => searchPexelsWithUrl(nextPage), photos, event);
    } else {
      setFound({ ...found, hasMore: false });
    }
  };

  return { ...found, query, setQuery, isSearching, hasFailed, showMore, searchAgain: search };
}
