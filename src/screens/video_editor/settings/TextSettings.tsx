import AlignCenter from 'lucide-react-native/icons/text-align-center';
import AlignRight from 'lucide-react-native/icons/text-align-end';
import AlignLeft from 'lucide-react-native/icons/text-align-start';
import Italic from 'lucide-react-native/icons/italic';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { filterFonts, fonts } from '@/data/video_editor/fonts/editorFonts';
import { loadFont } from '@/data/video_editor/fonts/loadFont';
import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import { startsRightToLeft } from '@/data/video_editor/look/layOutText';
import { toast } from '@/ui/toasts/toast';
import { LeftToRight } from '@/ui/widgets/LeftToRight';
import { ColorField } from '../kit/ColorField';
import { Choice } from '../kit/Choice';
import { Section } from '../kit/Field';
import { NumberField } from '../kit/NumberField';
import { PickField } from '../kit/PickField';
import { ToolButton } from '../kit/ToolButton';
import type { ItemChange } from './useItemChange';

const families = [...new Set(fonts.map(({ label }) => label))];
/** "BebasNeue" as people write it. */
const spaced = (label: string) => label.replace(/(?<=[a-z])(?=[A-Z])/g, ' ');

type Face = Pick<ItemLook, 'fontFamily' | 'fontWeight' | 'textItalic'>;

/** The face that a family has nearest to the one wished for. */
function nearestFace({ fontFamily, fontWeight, textItalic }: Face) {
  const family = filterFonts(fonts, { label: fontFamily });
  const slanted = family.filter(({ italic }) => italic === textItalic);
  const [face] = (slanted.length > 0 ? slanted : family).toSorted(
    (a, b) => Math.abs(a.weight - fontWeight) - Math.abs(b.weight - fontWeight),
  );
  return face;
}

export function TextSettings({ edit }: { edit: ItemChange }) {
  const { t } = useTranslation();
  const { look, change, commit, set } = edit;
  const { fontFamily, fontWeight, textItalic } = look;
  const weights = filterFonts(fonts, { label: fontFamily, italic: textItalic });
  const hasItalic = filterFonts(fonts, { label: fontFamily, italic: true }).length > 0;

  // From left to right, as they place the text.
  const start = { value: 'start', label: t('videoEditor.settings.alignStart') } as const;
  const end = { value: 'end', label: t('videoEditor.settings.alignEnd') } as const;
  const [left, right] = startsRightToLeft(look.text) ? [end, start] : [start, end];

  const setFace = async (wish: Partial<Face>) => {
    const { label, weight, italic } = nearestFace({ fontFamily, fontWeight, textItalic, ...wish });
    try {
      // Painted before it is there, a text would keep another font's letters.
      await loadFont({ label, weight, italic });
      set({ fontFamily: label, fontWeight: weight, textItalic: italic });
    } catch {
      toast(t('videoEditor.settings.fontFailed'));
    }
  };
  /** The list shows each family in its own letters. */
  const loadFamilies = () => {
    for (const label of families) {
      const { weight, italic } = nearestFace({
        fontFamily: label,
        fontWeight: 400,
        textItalic: false,
      });
      void loadFont({ label, weight, italic }).catch(() => undefined);
    }
  };

  return (
    <Section title={t('videoEditor.settings.text')}>
      <PickField
        label={t('videoEditor.settings.font')}
        value={fontFamily}
        options={families.map(label => ({
          value: label,
          label: spaced(label),
          style: { fontFamily: `"${label}"` },
        }))}
        onChoose={label => void setFace({ fontFamily: label })}
        onOpen={loadFamilies}
      />
      <View style={styles.row}>
        <View style={styles.weight}>
          <PickField
            label={t('videoEditor.settings.weight')}
            value={fontWeight}
            options={weights
              .map(({ weight, weightLabel }) => ({ value: weight, label: spaced(weightLabel) }))
              .toReversed()}
            onChoose={weight => void setFace({ fontWeight: weight })}
          />
        </View>
        <ToolButton
          label={t('videoEditor.settings.italic')}
          icon={Italic}
          isOn={textItalic}
          disabled={!hasItalic}
          onPress={() => void setFace({ textItalic: !textItalic })}
        />
      </View>
      <View style={styles.row}>
        <NumberField
          sign="A"
          label={t('videoEditor.settings.size')}
          {...edit.field('fontSize')}
          min={8}
          max={800}
        />
        <NumberField
          sign="↕"
          label={t('videoEditor.settings.lineHeight')}
          {...edit.field('lineHeight')}
          min={0.6}
          max={3}
          step={0.1}
        />
      </View>
      <LeftToRight>
        <Choice
          label={t('videoEditor.settings.align')}
          value={look.textAlign}
          options={[
            { ...left, icon: AlignLeft },
            { value: 'center', label: t('videoEditor.settings.alignCenter'), icon: AlignCenter },
            { ...right, icon: AlignRight },
          ]}
          onChoose={textAlign => set({ textAlign })}
        />
      </LeftToRight>
      <ColorField
        label={t('videoEditor.settings.color')}
        {...edit.field('color')}
        onChange={color => color && change({ color })}
      />
      <ColorField
        mayBeNone
        label={t('videoEditor.settings.ground')}
        {...edit.field('background')}
      />
      <ColorField
        mayBeNone
        label={t('videoEditor.settings.outline')}
        value={look.outlineWidth > 0 ? look.outlineColor : null}
        onChange={outlineColor =>
          change(
            outlineColor === null
              ? { outlineWidth: 0 }
              : { outlineColor, outlineWidth: look.outlineWidth || look.fontSize / 16 },
          )
        }
        onCommit={commit}
      />
      {look.outlineWidth > 0 && (
        <NumberField
          label={t('videoEditor.settings.outlineWidth')}
          {...edit.field('outlineWidth')}
          min={1}
          max={60}
        />
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  weight: { flex: 1, minWidth: 0 },
});
