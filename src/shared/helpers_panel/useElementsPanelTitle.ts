import { useEffect, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { HelpersConfig } from '@/core/activity/appActivityRecords';

const PERIOD_MS = 5000;

/** The caption of one helper, after a while that of another. */
export function useElementsPanelTitle({ config }: { config?: HelpersConfig | null }) {
  const { t } = useTranslation();
  const labels = useMemo(
    () => (config?.sections ?? []).flatMap(({ items = [] }) => items.map(({ label }) => label)),
    [config],
  );
  const [index, setIndex] = useState(0);

  useEffect(() => {
    if (!labels.length) return;
    const choose = () => setIndex(Math.floor(Math.random() * labels.length));
    const timer = setInterval(choose, PERIOD_MS);
    return () => clearInterval(timer);
  }, [labels]);

  const label = labels[index] ?? labels[0];
  return { title: label ? t(label) : '' };
}
