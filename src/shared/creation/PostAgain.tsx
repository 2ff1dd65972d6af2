import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { isPostKeptSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { postPlaylist } from '@/data/content/open_playlist/createPlaylistSlice';
import { GenericButton } from '@/ui/buttons/GenericButton';

/** For a new playlist or quiz that the server hasn't got, and that nothing else offers to save. */
export function PostAgain() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isKept = useSelector(isPostKeptSelector);
  if (isKept) return null;
  const post = () => dispatch(postPlaylist());
  return <GenericButton content={t('feedList.tryAgain')} onPress={post} width={180} />;
}
