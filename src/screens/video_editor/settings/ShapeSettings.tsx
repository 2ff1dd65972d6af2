import { useTranslation } from 'react-i18next';
import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import { ColorField } from '../kit/ColorField';
import { Section } from '../kit/Field';
import { NumberField } from '../kit/NumberField';
import type { ItemChange } from './useItemChange';

const withCorners: readonly string[] = ['rectangle', 'rounded', 'line', 'speech_bubble'];

export function ShapeSettings({ look, edit }: { look: ItemLook; edit: ItemChange }) {
  const { t } = useTranslation();
  const { change, commit } = edit;
  const hasLine = look.lineWidth > 0;
  return (
    <Section title={t('videoEditor.settings.shape')}>
      <ColorField
        mayBeNone
        label={t('videoEditor.settings.fill')}
        value={look.fill}
        onChange={fill => change({ fill })}
        onCommit={commit}
      />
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
          sign={t('videoEditor.settings.lineWidth')}
          label={t('videoEditor.settings.lineWidth')}
          value={look.lineWidth}
          min={1}
          max={100}
          onChange={lineWidth => change({ lineWidth })}
          onCommit={commit}
        />
      )}
      {withCorners.includes(look.shape) && (
        <NumberField
          sign={t('videoEditor.settings.corner')}
          label={t('videoEditor.settings.corner')}
          value={look.cornerRadius}
          min={0}
          max={Math.min(look.width, look.height) / 2}
          onChange={cornerRadius => change({ cornerRadius })}
          onCommit={commit}
        />
      )}
    </Section>
  );
}
