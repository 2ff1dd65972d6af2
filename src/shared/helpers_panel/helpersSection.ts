import type { HelpersConfig } from '@/core/activity/appActivityRecords';

export type HelpersSection = HelpersConfig['sections'][number];
