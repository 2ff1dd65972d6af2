import { memo, useMemo, type ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { EButtonSize } from '@/shared/share/EButtonSize';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { isWeb } from '@/platform/os';
import { useShare } from '@/shared/share/share_actions/useShare';
import { TeamsLogoIcon } from '@/shared/share/share_panel/TeamsLogoIcon';
import {
  EShareItemType,
  ESharePanelCallbackType,
  ESharePanelViewMode,
  isPlaylist,
  type ShareItem,
} from '@/data/sharing/sharePanelRecords';
import { showSharePanel } from '@/data/sharing/sharePanelSlice';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { Button } from '@/ui/buttons/Button';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';

const changeButtonDataSet = { cy: 'change-share-button' };

const previewButtonDataSet = { cy: 'preview-button' };

const shareButton = { cy: 'share-button-btn' };

interface Props {
  shareData: ShareItem;
  /** The name as its screen holds it: the record may still have the one before. */
  subject: string;
  /** The screen, for tracking. */
  from?: string;
  disabled?: boolean;
  /** Puts a button before that for sharing: it shows the item as learners will see it. */
  onPreview?: () => void;
  isPreviewDisabled?: boolean;
  /** Goes ahead of all that shows the item to others. */
  prepare?: (goOn: () => void) => void;
  /** In its place, a button of the screen's own. */
  leftButtonComponent?: (disabled: boolean) => ReactElement;
  buttonSize?: EButtonSize;
}

/** Stands under what was just made or is being edited: shares it, and says who can view it. */
export const ShareSection = memo(function ShareSection({
  shareData,
  subject,
  from,
  disabled = false,
  onPreview,
  isPreviewDisabled = disabled,
  prepare = goOn => goOn(),
  leftButtonComponent,
  buttonSize = EButtonSize.BASE,
}: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const item = useMemo(() => ({ ...shareData, subject }), [shareData, subject]);
  const share = useShare({ shareData: item, from });
  const mayEdit = useUserCanEdit(shareData);

  const isVesk = !isPlaylist(shareData);
  const itemType = isVesk ? EShareItemType.VESK : EShareItemType.PLAYLIST;
  const isSmall = buttonSize === EButtonSize.SMALL;
  const callbackType = isVesk
    ? ESharePanelCallbackType.EDIT_VESK
    : ESharePanelCallbackType.NEW_PLAYLIST;

  const openSharing = () => {
    if (isWeb) dispatch(showSharePanel({ data: item, itemType, callbackType }));
    else void share.handleShareItem();
  };
  const changeMode = () => {
    const event = isVesk ? 'change_sharing_vesk_btn' : 'change_sharing_playlist_btn';
    dispatch(trackEvent({ event, props: { vesk_id: item.id, from } }));
    dispatch(
      showSharePanel({
        data: item,
        itemType,
        callbackType,
        viewMode: ESharePanelViewMode.FULLSCREEN,
        from,
      }),
    );
  };

  const teamsButton = share.hasTeamsShare && (
    <TeamsButton
      isSmall={isSmall}
      disabled={disabled}
      onPress={() => prepare(share.handleOpenTeamsModal)}
    />
  );
  const previewButton = onPreview && (
    <Button
      isShadowed
      border={colors.primaryBlue}
      dataSet={previewButtonDataSet}
      disabled={isPreviewDisabled}
      onPress={() => prepare(onPreview)}
      style={[styles.button, { width: calcWidth(teamsButton ? NARROW : 148) }]}
      text={t('common.Preview')}
    />
  );
  const leftButton = leftButtonComponent?.(disabled) ?? previewButton;
  const shareWidth = leftButton && teamsButton ? NARROW : 150;

  return (
    <View style={[styles.section, isSmall && styles.wide]}>
      <View style={[styles.buttons, isSmall && styles.wide]}>
        {leftButton}
        <Button
          text={t('common.Share')}
          onPress={() => prepare(openSharing)}
          disabled={disabled}
          dataSet={shareButton}
          fill={colors.primaryBlue}
          textColor={colors.white}
          isBoldText
          isShadowed
          style={[
            styles.button,
            {
              width: calcWidth(leftButton || teamsButton ? shareWidth : 220),
              height: calcHeight(isSmall ? 38 : 45),
            },
          ]}
        />
        {teamsButton}
      </View>
      <View style={styles.status}>
        {!disabled && (
          <Text style={styles.statusText}>
            {t('veskCreated.sharingStatus', { veskShareSetting: share.shareModeTitle })}
          </Text>
        )}
        {!disabled && mayEdit && (
          <LinkButton
            dataSet={changeButtonDataSet}
            fontSize={fontSizes.s14}
            label={t('veskCreated.change')}
            onPress={changeMode}
            style={styles.change}
          />
        )}
      </View>
      {share.dialogs}
    </View>
  );
});

interface TeamsButtonProps extends Pick<TouchableProps, 'disabled' | 'onPress'> {
  isSmall: boolean;
}

function TeamsButton({ isSmall, ...props }: TeamsButtonProps) {
  const { t } = useTranslation();
  const color = props.disabled ? tones.disabled : colors.primaryBlue;
  const size = calcWidth(isSmall ? 38 : 45);
  return (
    <Touchable
      accessibilityLabel={t('share.shareWithTeams')}
      style={[styles.circle, { width: size, height: size, borderColor: color }]}
      {...props}
    >
      <TeamsLogoIcon width={calcWidth(isSmall ? 20 : 24)} fill={color} />
    </Touchable>
  );
}

/** So that three buttons stand in one line on phones. */
const NARROW = 124;

const styles = StyleSheet.create({
  section: { alignItems: 'center', gap: calcHeight(14), maxWidth: '100%' },
  wide: { alignSelf: 'stretch' },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcWidth(8),
  },
  // Long labels need all of the width.
  button: { paddingHorizontal: calcWidth(8) },
  status: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcWidth(8),
  },
  statusText: { color: tones.secondaryText, fontSize: fontSizes.s14 },
  change: { padding: 0 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radii.pill,
    backgroundColor: colors.white,
  },
});
