import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { isWeb } from '@/platform/os';
import { CircleButton, EButtonIcon } from '@/ui/buttons/CircleButton';
import { Modal } from '@/ui/modal/Modal';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors } from '@/ui/theme/theme';
import type { RootState } from '@/root/store/rootReducer';
import type { ConfirmationHook } from './media_controller/mediaControls';
import { SearchOnline } from './stock_photos/SearchOnline';
import { PreviewModal } from './PreviewModal';

const coverFromMediaDataSet = { cy: 'cover-from-media-update' };

interface Props {
  isVisible: boolean;
  /** The picker is left, also after every choice. */
  onClose: () => void;
  /** Given the address of the photo that was confirmed. */
  onSelectStockImage?: (url: string) => void;
  /** These start a pick and hand it to the hook, which asks the creator to confirm it. */
  onSelectGallery: (hook: ConfirmationHook) => void;
  onSelectCamera: (hook: ConfirmationHook) => void;
  /** The screen's name in tracked events. */
  from?: string;
  /** A first search. */
  defaultSearchValue?: string | null;
  /** The AI has thought of it. */
  isSearchSuggested?: boolean;
}

interface Pick {
  source: string;
  /** Hands on what came from gallery or camera. */
  proceed?: () => void;
}

/** Has the creator choose a picture: a stock photo, one of the device, or a new one. */
export function MediaModal({
  isVisible,
  onClose,
  onSelectStockImage,
  onSelectGallery,
  onSelectCamera,
  from,
  defaultSearchValue,
  isSearchSuggested,
}: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [isPreviewVisible, setIsPreviewVisible] = useState(false);
  const [pick, setPick] = useState<Pick>();

  const confirm = useCallback((source: string, proceed?: () => void) => {
    setPick({ source, proceed });
    setIsPreviewVisible(true);
  }, []);
  const selectPhoto = useCallback((url: string) => confirm(url), [confirm]);

  const choose = () => {
    if (pick?.proceed) pick.proceed();
    else if (pick) onSelectStockImage?.(pick.source);
    setIsPreviewVisible(false);
    onClose();
  };
  const trackStockPhotos = () => {
    const vesk_id = selectedVeskIdSelector(store.getState()) ?? undefined;
    const props = { media_type: 'stock_images', vesk_id, from };
    dispatch(trackEvent({ event: 'add_media', props }));
  };

  const width = isWeb ? Math.min(window.width - 2 * WEB_MARGIN, WEB_WIDTH) : window.width;
  return (
    <>
      <Modal
        isVisible={isVisible}
        accessibilityLabel={t('stockPhotos.title')}
        animationIn="fadeIn"
        onBackButtonPress={onClose}
        style={styles.screen}
      >
        <View
          style={[
            styles.card,
            { width },
            !isWeb && { paddingTop: insets.top, paddingBottom: insets.bottom },
          ]}
        >
          <View style={styles.bar}>
            {onSelectStockImage && (
              <CircleButton isPressed icon={EButtonIcon.SERACH_ONLINE} onPress={trackStockPhotos} />
            )}
            <CircleButton
              dataSet={coverFromMediaDataSet}
              icon={EButtonIcon.GALLERY}
              onPress={() => onSelectGallery(confirm)}
            />
            {!isWeb && (
              <CircleButton icon={EButtonIcon.CAMERA} onPress={() => onSelectCamera(confirm)} />
            )}
            <View style={styles.space} />
            <CircleButton icon={EButtonIcon.CLOSE} onPress={onClose} />
          </View>
          <SearchOnline
            defaultValue={defaultSearchValue}
            isSuggested={isSearchSuggested}
            onSelect={selectPhoto}
            panelWidth={calcWidth(325)}
            width={width}
          />
        </View>
      </Modal>
      <PreviewModal
        isVisible={isPreviewVisible}
        onChoose={choose}
        onClose={() => setIsPreviewVisible(false)}
        source={pick?.source}
      />
    </>
  );
}

/** Wider, the photos of a large window would fill it with two lines. */
const WEB_WIDTH = 760;
const WEB_MARGIN = 12;

const styles = StyleSheet.create({
  screen: { alignItems: 'center', paddingVertical: isWeb ? calcHeight(60) : 0 },
  card: {
    flex: 1,
    borderRadius: isWeb ? 12 : 0,
    backgroundColor: colors.white,
    overflow: 'hidden',
    ...shadows.floating,
  },
  bar: { flexDirection: 'row', gap: calcWidth(12), padding: calcWidth(16) },
  space: { flex: 1 },
});
