import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import type { TextIn, TextKey } from '@/core/texts/textKey';
import { trackEvent } from '@/core/activity/appActivitySlice';
import type { VeskSettingsRecord } from '@/data/content/open_vesk/createVeskState';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { SettingsPopover } from '@/ui/settings_tooltip/SettingsPopover';

type Setting = keyof VeskSettingsRecord;

interface SettingLook {
  /** Key of its text. */
  text: TextIn<'veskCreated.settings'>;
  /** Name in tracked events. */
  trackedAs: string;
  /** Each press is tracked, not only what is saved. */
  isTrackedAtOnce?: boolean;
  /** Offered only where the whole vesk is edited. */
  isForEditors?: boolean;
}

/** A choice has the keys of its names, by the values in the record. */
type Names<Value> = [Value] extends [string]
  ? { names: Record<Value, TextKey> }
  : { names?: undefined };

/** What can be set of a vesk, in this order. */
const looks: { [Key in Setting]: SettingLook & Names<VeskSettingsRecord[Key]> } = {
  is_private: { text: 'isPrivate', trackedAs: 'is_private', isTrackedAtOnce: true },
  discussion_enabled: { text: 'allowDiscussion', trackedAs: 'allow_discussion' },
  skip_able: { text: 'allowSkip', trackedAs: 'skip_able', isForEditors: true },
};
const keys = Object.keys(looks) as Setting[];

interface Props {
  isVisible: boolean;
  onClose: () => void;
  /** Given only what was changed: the rest may have been, elsewhere. */
  onSave: (settings: Partial<VeskSettingsRecord>) => void;
  settings: VeskSettingsRecord;
  /** For tracking; without it, the vesk being edited. */
  veskId?: number;
  /** The whole vesk is edited here. */
  isEditor?: boolean;
  /** The settings are not this user's to change. */
  isLeftOnly?: boolean;
  left?: ReactNode;
}

/** What learners may do with a vesk. */
export function VeskSettingsModal({
  settings,
  veskId,
  isEditor = false,
  isLeftOnly = false,
  onSave,
  ...popover
}: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const selectedId = useSelector(selectedVeskIdSelector);
  const shown = isLeftOnly ? [] : keys.filter(key => isEditor || !looks[key].isForEditors);

  const track = (key: Setting, is_on?: VeskSettingsRecord[Setting]) => {
    const vesk_id = veskId ?? selectedId ?? undefined;
    const props = { vesk_id, toggle_type: looks[key].trackedAs, is_on };
    dispatch(trackEvent({ event: 'change_vesk_settings_toggle', props }));
  };

  return (
    <SettingsPopover<VeskSettingsRecord>
      {...popover}
      rows={shown.map(key => {
        const { text } = looks[key];
        const names: Record<string, TextKey> = looks[key].names ?? {};
        return {
          key,
          label: t(`veskCreated.settings.${text}`),
          value: settings[key],
          choices: Object.entries(names).map(([choice, name]) => ({ choice, name: t(name) })),
          testID: `setting-${text}`,
        };
      })}
      onChange={(key, value) => {
        if (looks[key].isTrackedAtOnce) track(key, value);
      }}
      onSave={changed => {
        for (const key of shown) {
          if (key in changed && !looks[key].isTrackedAtOnce) track(key, changed[key]);
        }
        onSave(changed);
      }}
    />
  );
}
