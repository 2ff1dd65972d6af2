import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { veskQuestionSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import { setIsMultiChoice } from '@/data/content/vesk_question/veskQuestionSlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { Switch } from '@/ui/form/Switch';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { SettingsTooltip } from '@/ui/settings_tooltip/SettingsTooltip';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  renderLeftButton?: () => ReactNode;
}

/** Whether learners may choose several answers of a survey. Only "Done" keeps what was changed. */
export function QuestionSettingsModal({ isVisible, onClose, renderLeftButton }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { isMultiChoice } = useSelector(veskQuestionSelector);
  const [changed, setChanged] = useState<boolean>();
  const isOn = changed ?? isMultiChoice;
  const label = t('veskCreated.settings.multipleAllowed');

  const close = () => {
    setChanged(undefined);
    onClose();
  };

  return (
    <SettingsTooltip
      isVisible={isVisible}
      onClose={close}
      renderContent={() => (
        <View style={styles.content}>
          <View style={styles.line}>
            <Text style={[styles.text, styles.setting]}>{label}</Text>
            <Switch isOn={isOn} onToggle={setChanged} label={label} />
          </View>
          <View style={styles.line}>
            <View>{renderLeftButton?.()}</View>
            <Touchable
              style={styles.button}
              onPress={() => {
                dispatch(setIsMultiChoice(isOn));
                close();
              }}
            >
              <Text style={styles.text}>{t('veskCreated.settings.done')}</Text>
            </Touchable>
          </View>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingTop: 20, paddingBottom: 10, paddingHorizontal: calcWidth(24) },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
  },
  text: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    lineHeight: 1.35 * fontSizes.s16,
  },
  setting: { flexShrink: 1 },
  button: { marginHorizontal: -12, padding: 12, borderRadius: radii.small },
});
