import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import type { VeskSettingsRecord } from '@/data/content/open_vesk/createVeskState';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { SettingsTooltip } from '@/ui/settings_tooltip/SettingsTooltip';
import { Switch } from '@/ui/form/Switch';
import { useSetting } from '@/ui/form/useSetting';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes } from '@/ui/theme/theme';
import { SettingsButton } from '@/ui/buttons/SettingsButton';

/** `skip_able` is there only where it can be changed. */
export type ChosenSettings = Omit<VeskSettingsRecord, 'skip_able'> & Partial<VeskSettingsRecord>;

interface Props {
  /** For tracking; without it, the vesk being edited. */
  veskId?: number;
  isVisible: boolean;
  /** Left without "Done": the choices are dropped. */
  onClose: (settings: ChosenSettings) => void;
  onDone: (settings: ChosenSettings) => void;
  isPrivateDefault: boolean;
  isAllowedDiscussionDefault: boolean;
  isSkipEnabledDefault: boolean;
  withSkip?: boolean;
  renderLeftButton?: () => ReactNode;
  /** Takes the place of "Done". */
  renderRightButton?: () => ReactNode;
  showLeftButtonOnly?: boolean;
}

/** What learners may do with a vesk. Edits a copy; whoever shows it saves what was chosen. */
export function VeskSettingsModal({
  veskId,
  isVisible,
  onClose,
  onDone,
  isPrivateDefault,
  isAllowedDiscussionDefault,
  isSkipEnabledDefault,
  withSkip = false,
  renderLeftButton,
  renderRightButton,
  showLeftButtonOnly = false,
}: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const selectedId = useSelector(selectedVeskIdSelector);
  const vesk_id = veskId ?? selectedId ?? undefined;
  const [isPrivate, setIsPrivate] = useSetting(isPrivateDefault);
  const [isDiscussed, setIsDiscussed] = useSetting(isAllowedDiscussionDefault);
  const [isSkippable, setIsSkippable] = useSetting(isSkipEnabledDefault);

  const track = (toggle_type: string, is_on: boolean) => {
    const props = { vesk_id, toggle_type, is_on };
    dispatch(trackEvent({ event: 'change_vesk_settings_toggle', props }));
  };
  const chosen: ChosenSettings = {
    is_private: isPrivate,
    discussion_enabled: isDiscussed,
    ...(withSkip && { skip_able: isSkippable }),
  };
  const confirm = () => {
    if (isDiscussed !== isAllowedDiscussionDefault) track('allow_discussion', isDiscussed);
    if (isSkippable !== isSkipEnabledDefault) track('skip_able', isSkippable);
    onDone(chosen);
  };
  const dismiss = () => {
    onClose(chosen);
    setIsPrivate(isPrivateDefault);
    setIsDiscussed(isAllowedDiscussionDefault);
    setIsSkippable(isSkipEnabledDefault);
  };
  const changePrivate = (isOn: boolean) => {
    track('is_private', isOn);
    setIsPrivate(isOn);
  };

  const renderLine = (name: string, isOn: boolean, onToggle: (isOn: boolean) => void) => {
    const label = t(`veskCreated.settings.${name}`);
    return (
      <View style={styles.line}>
        <Text style={styles.label}>{label}</Text>
        <Switch isOn={isOn} onToggle={onToggle} label={label} testID={`setting-${name}`} />
      </View>
    );
  };

  return (
    <SettingsTooltip
      isVisible={isVisible}
      onClose={dismiss}
      renderContent={() => (
        <View style={styles.content}>
          {!showLeftButtonOnly && (
            <>
              {renderLine('isPrivate', isPrivate, changePrivate)}
              {renderLine('allowDiscussion', isDiscussed, setIsDiscussed)}
              {withSkip && renderLine('allowSkip', isSkippable, setIsSkippable)}
            </>
          )}
          <View style={styles.line}>
            <View>{renderLeftButton?.()}</View>
            {!showLeftButtonOnly &&
              (renderRightButton ? (
                renderRightButton()
              ) : (
                <SettingsButton label={t('veskCreated.settings.done')} onPress={confirm} />
              ))}
          </View>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 24, paddingBottom: 10, paddingHorizontal: calcWidth(24) },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
  },
  label: {
    flexShrink: 1,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    lineHeight: 1.35 * fontSizes.s16,
  },
});
