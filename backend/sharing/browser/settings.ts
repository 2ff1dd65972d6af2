import type { LessonSettings } from '../learnerPage';
import { find } from './find';

export const settings = JSON.parse(find('#settings').textContent) as LessonSettings;
