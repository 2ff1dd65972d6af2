import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { openPreviewPlaylist } from '@/flows/openers/openPreviews';
import {
  editedPlaylistSelector,
  playlistSubjectSelector,
} from '@/data/content/open_playlist/createPlaylistSelectors';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { EShareItemType } from '@/shared/share/share_panel/sharePanelRecords';
import { ShareSection } from '@/shared/share/share_section/ShareSection';
import { Button } from '@/ui/icon_button/Button';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

interface Props {
  /** The screen's name in tracked events. */
  from: string;
  isEdit?: boolean;
}

/** Shares the playlist in work, or shows it as learners will see it. */
export function SharePlaylist({ from, isEdit }: Props) {
  const { t } = useTranslation();
  const playlist = useSelector(editedPlaylistSelector);
  const subject = useSelector(playlistSubjectSelector);
  const playlistId = playlist?.id;
  if (!playlistId) return null;
  return (
    <ShareSection
      from={from}
      leftButtonComponent={() => (
        <Button
          isShadowed
          border={colors.primaryBlue}
          dataSet={previewButtonDataSet}
          onPress={() => openPreviewPlaylist({ playlistId, isEdit })}
          style={{ width: calcWidth(148) }}
          text={t('common.Preview')}
        />
      )}
      shareData={playlist as PlaylistRecord}
      shareItemType={EShareItemType.PLAYLIST}
      subject={subject}
    />
  );
}

const previewButtonDataSet = { cy: 'preview-button' };
