import type { HelpersConfig } from '@/app/core/activity/appActivityRecords';

export type HelpersSection = HelpersConfig['sections'][number];
