import { StyleSheet, View } from 'react-native';
import { useTranslation } from 'react-i18next';
import { isWeb } from '@/platform/os';
import { ShareButton } from '@/ui/buttons/ShareButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import type { ShareLinkParams } from '../share_actions/shareLinks';
import { TeamsLogoIcon } from './TeamsLogoIcon';
import { WebShareBar } from './WebShareBar';

export interface BaseShareProps {
  /** Nobody may open the item now. */
  disabled: boolean;
  content: string;
  shareLinkParams: ShareLinkParams | null;
  onShare: () => void;
  /** Only where the organization works with Teams. */
  onTeamShare?: () => void;
}

/** The ways to share: a bar of them in the web app, the system's sheet on phones. */
export const SharePanelBaseShare = (props: BaseShareProps) =>
  isWeb ? <WebShareBar {...props} /> : <PhoneShare {...props} />;

function PhoneShare({ disabled, content, onShare, onTeamShare }: BaseShareProps) {
  const { t } = useTranslation();
  return (
    <View style={[styles.row, !onTeamShare && styles.lone]}>
      {onTeamShare && (
        <Touchable
          accessibilityLabel={t('share.shareWithTeams')}
          aria-disabled={disabled}
          onPress={disabled ? undefined : onTeamShare}
        >
          <TeamsLogoIcon width={calcWidth(42)} />
        </Touchable>
      )}
      <ShareButton
        content={content}
        disabled={disabled}
        onPress={onShare}
        longSize={!onTeamShare}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  lone: { justifyContent: 'center' },
});
