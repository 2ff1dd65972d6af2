import type { AxiosError } from 'axios';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log, logError } from '@/core/activity/appActivitySlice';
import { settings } from '@/core/environment/settings';
import { plainApi } from '@/core/http/plainApi';
import { activeOrganizationSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { EFileType } from '@/data/content/records/veskRecords';
import { uploadToS3 } from '@/data/uploads/uploader/uploadToS3';
import { videoEndpoints } from '@/data/uploads/uploader/videoEndpoints';
import { zipDocuments } from '@/platform/archive/zipDocuments';
import { setToClipboard } from '@/platform/clipboard/setToClipboard';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import type { AppModalProps } from './AppModals';

/** Sends the native video editor's working files to support. Its texts are for few people, in English. */
export function UploadBanubaFilesModal({ isVisible, onClose, onModalHide }: AppModalProps) {
  const dispatch = useDispatch();
  const { uploadFiles, isUploading, hasFailed, taskId } = useFilesUpload();
  useEffect(() => {
    dispatch(log({ event: 'UploadBanubaFilesModal: open' }));
  }, [dispatch]);

  const description = taskId ? (
    <>
      {'Successfully uploaded!\nSend the code below to Vesks support.\nTap to copy:\n'}
      <Text
        accessibilityRole="button"
        onPress={() => void setToClipboard(taskId)}
        style={styles.code}
      >
        {taskId}
      </Text>
    </>
  ) : hasFailed ? (
    'Failed to upload. Please try again'
  ) : isUploading ? (
    'Upload is in progress... Do not close or switch the app!'
  ) : (
    'Upload video editor files to the cloud'
  );
  return (
    <BlueAndRedButtonsModal
      isVisible={isVisible}
      onModalHide={onModalHide}
      title="Upload video editor files"
      description={description}
      leftButtonLabel="Close"
      onLeftButtonClick={isUploading ? undefined : onClose}
      rightButtonLabel="Upload now!"
      onRightButtonClick={isUploading || taskId ? undefined : uploadFiles}
    />
  );
}

function useFilesUpload() {
  const dispatch = useDispatch();
  const { id: orgId, name: orgName } = useSelector(activeOrganizationSelector);
  const userId = useSelector(userSelector)?.id;
  // At once, before the next press: state would come too late.
  const isRunning = useRef(false);
  const [state, setState] = useState<{ isUploading?: true; hasFailed?: true; taskId?: string }>({});

  const note = (step: string, data?: object) =>
    dispatch(log({ event: `UploadBanubaFilesModal.handleAccept: ${step}`, data }));

  const uploadFiles = async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    note('start');
    setState({ isUploading: true });
    try {
      if (orgId === undefined) throw new Error('Files go to an organization, and there is none.');
      const archive = await zipDocuments('sessions');
      note('zip done', { archive });
      const uploaded = await uploadToS3({
        uri: archive,
        processId: '123',
        orgId,
        ...videoEndpoints(),
        mediaType: EFileType.VIDEO,
      });
      setState({ taskId: uploaded.taskId });
      note('upload done', uploaded);
      const { chatWebhookUrl } = settings;
      if (chatWebhookUrl) {
        const from = `User ${userId} from org ${orgName} (${orgId})`;
        const text = `${from} uploaded banuba files. Task id: ${uploaded.taskId}`;
        await plainApi.post(chatWebhookUrl, { text }).catch(({ response }: AxiosError) => {
          // The address lets anybody write to the chat, and errors of requests carry theirs into records.
          throw new Error(
            `The team chat did not take the note (${response?.status ?? 'no answer'}).`,
          );
        });
      }
      note('done', uploaded);
    } catch (error) {
      setState(({ taskId }) => ({ taskId, hasFailed: true }));
      dispatch(logError({ event: 'UploadBanubaFilesModal.handleAccept: error', error }));
    }
    isRunning.current = false;
  };
  return { uploadFiles, ...state };
}

const styles = StyleSheet.create({
  code: { color: colors.primaryBlue, fontFamily: fontFamilies.GilroyMedium },
});
