import type { ComponentType, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { isWeb } from '@/platform/os';
import { PillButton } from '@/ui/buttons/PillButton';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props {
  title: string;
  description?: string;
  steps: readonly { title: string; description: string; Icon: ComponentType<SvgProps> }[];
  /** Between the steps and the buttons, where it leaves the buttons in sight. */
  children?: ReactNode;
  startDataSet?: TouchableProps['dataSet'];
  onStart: () => void;
  /** The creator has seen enough of it. */
  onStartWithoutOverview: () => void;
}

/** What a flow is made of, for creators who are new to it. */
export function FlowOverview({
  title,
  description,
  steps,
  children,
  startDataSet,
  onStart,
  onStartWithoutOverview,
}: Props) {
  const { t } = useTranslation();
  const { height } = useWindowDimensions();
  // Phones have sizes that follow their height.
  const hasRoom = !isWeb || height >= HIGH_WINDOW;
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      <View style={styles.column}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {description && <Text style={styles.about}>{description}</Text>}
        <View style={styles.card}>
          {steps.map((step, index) => (
            <View key={step.title} style={styles.step}>
              <Text style={styles.number}>{index + 1}</Text>
              <step.Icon width={calcWidth(39)} height={calcWidth(39)} />
              <View style={styles.texts}>
                <Text style={styles.stepTitle}>{step.title}</Text>
                <Text style={styles.description}>{step.description}</Text>
              </View>
            </View>
          ))}
        </View>
        {hasRoom && children}
        <PillButton
          content={t('createVeskInfo.buttonText')}
          dataSet={startDataSet}
          onPress={onStart}
          style={styles.button}
        />
        <Touchable isSingle onPress={onStartWithoutOverview} style={styles.link}>
          <Text style={styles.linkText}>{t('createVeskInfo.continue')}</Text>
        </Touchable>
      </View>
    </ScrollView>
  );
}

const HIGH_WINDOW = 700;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', paddingBottom: calcHeight(32) },
  column: { width: calcWidth(327), maxWidth: '92%' },
  title: {
    marginBottom: calcHeight(20),
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s26,
  },
  about: {
    marginTop: -calcHeight(10),
    marginBottom: calcHeight(20),
    color: tones.secondaryText,
    fontSize: fontSizes.s15,
    lineHeight: 1.4 * fontSizes.s15,
  },
  card: {
    gap: calcHeight(24),
    paddingVertical: calcHeight(26),
    paddingHorizontal: calcWidth(20),
    borderRadius: radii.sheet,
    backgroundColor: colors.white,
    ...shadows.raised,
  },
  step: { flexDirection: 'row', alignItems: 'center', gap: calcWidth(14) },
  number: {
    minWidth: calcWidth(18),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s26,
    textAlign: 'center',
  },
  texts: { flex: 1, gap: 2 },
  stepTitle: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s16 },
  description: {
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    lineHeight: 1.35 * fontSizes.s13,
  },
  button: { alignSelf: 'stretch', marginTop: calcHeight(20) },
  link: { alignSelf: 'center', marginTop: calcHeight(10), padding: 10, borderRadius: radii.small },
  linkText: { color: colors.primaryBlue, fontSize: fontSizes.s15, textAlign: 'center' },
});
