import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Switch } from '@/ui/form/Switch';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { SettingsTooltip } from './SettingsTooltip';

interface SettingRow<Settings extends object> {
  key: keyof Settings & string;
  label: string;
  /** As it is saved. */
  value: Settings[keyof Settings];
  /** The values to choose from. Without any the setting is on or off. */
  choices?: { choice: string; name: string }[];
  /** Stands below the setting. */
  note?: string;
  color?: string;
  testID?: string;
}

interface Props<Settings extends object> extends ContentProps<Settings> {
  isVisible: boolean;
}

interface ContentProps<Settings extends object> {
  /** None for those who may only press the button on the left. */
  rows: SettingRow<Settings>[];
  onClose: () => void;
  /** "Done" was pressed, and these differ from what is saved. Otherwise the choices are dropped. */
  onSave: (changed: Partial<Settings>) => void;
  /** At each press, whatever comes of it. */
  onChange?: (key: keyof Settings, value: Settings[keyof Settings]) => void;
  /** Takes its place in the last line, before "Done". */
  left?: ReactNode;
}

/** The settings of what a screen shows, under the three dots of its header. */
export const SettingsPopover = <Settings extends object>({
  isVisible,
  ...content
}: Props<Settings>) => (
  <SettingsTooltip
    isVisible={isVisible}
    onClose={content.onClose}
    renderContent={() => <Content {...content} />}
  />
);

/** Lives as long as the card is open, and the choices with it. */
function Content<Settings extends object>({
  rows,
  onClose,
  onSave,
  onChange,
  left,
}: ContentProps<Settings>) {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState<Partial<Settings>>({});

  const confirm = () => {
    const changed = rows.filter(({ key, value }) => (chosen[key] ?? value) !== value);
    if (changed.length) {
      onSave(Object.fromEntries(changed.map(({ key }) => [key, chosen[key]])) as Partial<Settings>);
    }
    onClose();
  };
  const choose = (key: keyof Settings, value: unknown) => {
    onChange?.(key, value as Settings[keyof Settings]);
    setChosen(choices => ({ ...choices, [key]: value }));
  };

  return (
    <View style={styles.content}>
      {rows.map(({ key, label, value, choices = [], note, color, testID }) => (
        <View key={key} style={styles.setting}>
          <View style={styles.line}>
            <Text style={[styles.label, !!color && { color }]}>{label}</Text>
            {choices.length === 0 && (
              <Switch
                isOn={(chosen[key] ?? value) === true}
                label={label}
                testID={testID}
                onToggle={isOn => choose(key, isOn)}
              />
            )}
          </View>
          {choices.length > 0 && (
            <View
              accessibilityLabel={label}
              accessibilityRole="radiogroup"
              style={styles.choices}
              testID={testID}
            >
              {choices.map(({ choice, name }) => {
                const isChosen = (chosen[key] ?? value) === choice;
                return (
                  <Touchable
                    key={choice}
                    accessibilityRole="radio"
                    aria-checked={isChosen}
                    onPress={() => choose(key, choice)}
                    style={[styles.choice, isChosen && styles.chosen]}
                  >
                    <Text style={isChosen && styles.chosenName}>{name}</Text>
                  </Touchable>
                );
              })}
            </View>
          )}
          {!!note && <Text style={styles.note}>{note}</Text>}
        </View>
      ))}
      <View style={[styles.line, styles.buttons]}>
        <View>{left}</View>
        {rows.length > 0 && <LinkButton label={t('common.done')} onPress={confirm} />}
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
  // Their words stand in line with the settings above them.
  buttons: { minHeight: 1.35 * fontSizes.s16 + 24, marginHorizontal: -10 },
  label: {
    flexShrink: 1,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    lineHeight: 1.35 * fontSizes.s16,
  },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  choice: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: radii.pill,
  },
  chosen: { borderColor: colors.primaryBlue, backgroundColor: colors.primaryBlue },
  chosenName: { color: colors.white },
  note: { color: tones.secondaryText, fontSize: fontSizes.s14, lineHeight: 1.4 * fontSizes.s14 },
});
