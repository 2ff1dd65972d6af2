import type { LucideIcon } from 'lucide-react-native';
import Copy from 'lucide-react-native/icons/copy';
import Pencil from 'lucide-react-native/icons/pencil';
import Share from 'lucide-react-native/icons/share';
import Trash2 from 'lucide-react-native/icons/trash-2';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import type { TextKey } from '@/core/texts/textKey';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';
import { usePageWidth } from './usePageWidth';

const shareDataSet = { 'intercom-target': 'share-button', cy: 'share-button' };
const deletePlaylistQuizButtonDataSet = { cy: 'delete-playlist-quiz-btn' };

type Props = Pick<TouchableProps, 'onPress' | 'disabled' | 'dataSet'>;

export const EditButton = (props: Props) => (
  <PanelButton Icon={Pencil} name="common.Edit" {...props} />
);
export const ShareButton = (props: Props) => (
  <PanelButton Icon={Share} name="common.Share" dataSet={shareDataSet} {...props} />
);
export const CopyButton = (props: Props) => (
  <PanelButton Icon={Copy} name="controlPanel.clone" {...props} />
);
export const PreviewDeleteButton = (props: Props) => (
  <PanelButton
    Icon={Trash2}
    color={tones.danger}
    name="controlPanel.delete"
    dataSet={deletePlaylistQuizButtonDataSet}
    {...props}
  />
);

interface PanelButtonProps extends Props {
  Icon: LucideIcon;
  color?: string;
  name: TextKey;
}

/** A drawing above one word; four of them fill a page. */
function PanelButton({ Icon, color = colors.primaryBlue, name, ...props }: PanelButtonProps) {
  const text = useTranslation().t(name);
  const width = (usePageWidth() - calcWidth(10)) / 4;
  return (
    <Touchable {...props} accessibilityLabel={text} style={[styles.button, { width }]}>
      <Icon size={calcWidth(20)} color={props.disabled ? tones.disabled : color} />
      <Text numberOfLines={1} style={[styles.text, props.disabled && styles.off]}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: calcHeight(53),
    paddingHorizontal: 2,
    borderWidth: 1,
    borderColor: colors.gray21,
    borderRadius: radii.small,
    backgroundColor: colors.white,
  },
  text: { color: tones.secondaryText, fontSize: fontSizes.s11 },
  off: { color: tones.disabled },
});
