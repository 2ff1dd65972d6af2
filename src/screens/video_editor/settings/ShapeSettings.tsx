import { useTranslation } from 'react-i18next';
import { ColorField } from '../kit/ColorField';
import { Section } from '../kit/Field';
import { NumberField } from '../kit/NumberField';
import type { ItemChange } from './useItemChange';

const withCorners: readonly string[] = ['rectangle', 'rounded', 'line', 'speech_bubble'];

export function ShapeSettings({ edit }: { edit: ItemChange }) {
  const { t } = useTranslation();
  const { look, change, commit } = edit;
  const hasLine = look.lineWidth > 0;
  return (
    <Section title={t('videoEditor.settings.shape')}>
      <ColorField mayBeNone label={t('videoEditor.settings.fill')} {...edit.field('fill')} />
      <ColorField
        mayBeNone
        label={t('videoEditor.settings.line')}
        value={hasLine ? look.lineColor : null}
        onChange={lineColor =>
          change(
            lineColor === null ? { lineWidth: 0 } : { lineColor, lineWidth: look.lineWidth || 8 },
          )
        }
        onCommit={commit}
      />
      {hasLine && (
        <NumberField
          label={t('videoEditor.settings.lineWidth')}
          {...edit.field('lineWidth')}
          min={1}
          max={100}
        />
      )}
      {withCorners.includes(look.shape) && (
        <NumberField
          label={t('videoEditor.settings.corner')}
          {...edit.field('cornerRadius')}
          min={0}
          max={Math.min(look.width, look.height) / 2}
        />
      )}
    </Section>
  );
}
