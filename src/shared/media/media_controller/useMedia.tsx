import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { isWeb } from '@/platform/os';
import { createMediaActions } from './createMediaActions';
import { FileDialog } from './FileDialog';
import { noteDrafts } from './launchVideoEditor';
import { createMediaContext } from './mediaContext';
import type { MediaControls, UseMediaOptions } from './mediaControls';
import { onWebFileUpload } from './selectMedia';
import { i18n } from '@/core/texts/i18n';
import { showAlert } from '@/platform/alert/showAlert';
import { openAppSettings } from '@/platform/permissions/openAppSettings';

const ALL_IMAGES = { 'image/*': [] };

/**
 * Lets a screen pick a picture or an intro from anywhere, and upload it. The record changes only with
 * what was picked, its actions never.
 */
export function useMedia(options: UseMediaOptions = {}): MediaControls {
  const { initialMediaUri = null, initialMedia = null, withVideoEditorDrafts = false } = options;
  const { fileTypesForWeb = ALL_IMAGES } = options;
  const [context] = useState(() => createMediaContext(options));
  const [actions] = useState(() => createMediaActions(context));
  const state = useSyncExternalStore(context.subscribe, context.state);
  const { onError } = useErrorAlert();

  useEffect(() => context.follow({ options, showError: onError }));
  useEffect(() => context.mount(), [context]);

  useEffect(() => context.change({ mediaURI: initialMediaUri }), [context, initialMediaUri]);
  useEffect(() => context.followMedia(initialMedia), [context, initialMedia]);
  const initialType = initialMedia?.file_type ?? null;
  useEffect(() => context.change({ mediaType: initialType }), [context, initialType]);
  useEffect(() => {
    if (withVideoEditorDrafts) void noteDrafts(context);
  }, [context, withVideoEditorDrafts]);

  // Written as text, since most screens build the record anew at each redraw.
  const types = JSON.stringify(fileTypesForWeb);
  const dropZoneUploadingForWeb = useMemo(() => {
    if (!isWeb) return null;
    const accepted = JSON.parse(types) as typeof fileTypesForWeb;
    return (
      <FileDialog
        register={context.setFileDialog}
        types={accepted}
        onFile={file => void onWebFileUpload(context, file, accepted)}
      />
    );
  }, [context, types]);
  return useMemo(
    () => ({ ...state, ...actions, dropZoneUploadingForWeb }),
    [state, actions, dropZoneUploadingForWeb],
  );
}

/** What camera and gallery fail with is mostly a permission, so the way to the settings is offered. */
function onError(message = '') {
  const buttons = openAppSettings
    ? [
        { text: i18n.t('common.cancel') },
        { text: i18n.t('common.goToSettings'), onPress: openAppSettings },
      ]
    : [{ text: i18n.t('common.ok') }];
  const title = i18n.t(message ? 'common.error' : 'common.somethingWentWrong');
  showAlert({ title, message, buttons });
}

const useErrorAlert = () => ({ onError });
