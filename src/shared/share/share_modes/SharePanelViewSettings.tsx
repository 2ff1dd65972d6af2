import Settings2 from 'lucide-react-native/icons/settings-2';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';
import { Transition } from '@/ui/widgets/Transition';
import { ShareModeList, type ShareModeListProps } from './ShareModeList';

const OPENING_MS = 500;
const CLOSING_MS = 200;

/** The share modes in the sheet: they slide open under the ways to share. */
export function SharePanelViewSettings({
  isVisible,
  ...list
}: ShareModeListProps & { isVisible: boolean }) {
  const { t } = useTranslation();
  // The list stays for its way out, and then leaves the keyboard's path.
  const [isDrawn, setIsDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setIsDrawn(true);
  useEffect(() => {
    if (isVisible) return;
    const timer = setTimeout(() => setIsDrawn(false), CLOSING_MS);
    return () => clearTimeout(timer);
  }, [isVisible]);

  return (
    <Transition
      states={heights}
      state={isVisible ? 1 : 0}
      duration={isVisible ? OPENING_MS : CLOSING_MS}
      style={styles.box}
    >
      {isDrawn && (
        <>
          <View style={styles.title}>
            <Settings2 color={tones.secondaryText} size={calcWidth(17)} />
            <Text style={styles.titleText}>{t('share.viewSettings')}</Text>
          </View>
          <ShareModeList {...list} />
        </>
      )}
    </Transition>
  );
}

/** More than the list ever needs. */
const heights = [{ maxHeight: 0 }, { maxHeight: 2000 }];

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: calcHeight(4),
    paddingVertical: calcHeight(8),
    paddingHorizontal: calcWidth(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: tones.line,
  },
  titleText: { color: tones.secondaryText, fontSize: fontSizes.s14 },
});
