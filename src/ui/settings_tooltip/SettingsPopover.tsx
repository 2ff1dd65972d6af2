import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SettingsButton } from '@/ui/buttons/SettingsButton';
import { Switch } from '@/ui/form/Switch';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { SettingsTooltip } from './SettingsTooltip';

export interface SettingRow<Key extends string> {
  key: Key;
  label: string;
  /** As it is saved. */
  isOn: boolean;
  /** Stands below the setting. */
  note?: string;
  color?: string;
  testID?: string;
}

type Changes<Key extends string> = Partial<Record<Key, boolean>>;

interface Props<Key extends string> extends ContentProps<Key> {
  isVisible: boolean;
}

interface ContentProps<Key extends string> {
  /** None for those who may only press the button on the left. */
  rows: SettingRow<Key>[];
  onClose: () => void;
  /** "Done" was pressed, and these differ from what is saved. Otherwise the choices are dropped. */
  onSave: (changed: Changes<Key>) => void;
  /** At each press, whatever comes of it. */
  onToggle?: (key: Key, isOn: boolean) => void;
  /** Takes its place in the last line, before "Done". */
  left?: ReactNode;
}

/** The settings of what a screen shows, under the three dots of its header. */
export const SettingsPopover = <Key extends string>({ isVisible, ...content }: Props<Key>) => (
  <SettingsTooltip
    isVisible={isVisible}
    onClose={content.onClose}
    renderContent={() => <Settings {...content} />}
  />
);

/** Lives as long as the card is open, and the choices with it. */
function Settings<Key extends string>({
  rows,
  onClose,
  onSave,
  onToggle,
  left,
}: ContentProps<Key>) {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState<Changes<Key>>({});

  const confirm = () => {
    const changed = rows.filter(({ key, isOn }) => (chosen[key] ?? isOn) !== isOn);
    if (changed.length) {
      onSave(Object.fromEntries(changed.map(({ key }) => [key, chosen[key]])) as Changes<Key>);
    }
    onClose();
  };

  return (
    <View style={styles.content}>
      {rows.map(({ key, label, isOn, note, color, testID }) => (
        <View key={key} style={styles.setting}>
          <View style={styles.line}>
            <Text style={[styles.label, !!color && { color }]}>{label}</Text>
            <Switch
              isOn={chosen[key] ?? isOn}
              label={label}
              testID={testID}
              onToggle={isChosen => {
                onToggle?.(key, isChosen);
                setChosen(choices => ({ ...choices, [key]: isChosen }));
              }}
            />
          </View>
          {!!note && <Text style={styles.note}>{note}</Text>}
        </View>
      ))}
      <View style={styles.line}>
        <View>{left}</View>
        {rows.length > 0 && <SettingsButton label={t('common.done')} onPress={confirm} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 24, paddingBottom: 10, paddingHorizontal: calcWidth(24) },
  setting: { gap: 12 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
  },
  label: {
    flexShrink: 1,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    lineHeight: 1.35 * fontSizes.s16,
  },
  note: { color: tones.secondaryText, fontSize: fontSizes.s14, lineHeight: 1.4 * fontSizes.s14 },
});
