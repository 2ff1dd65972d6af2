import Ban from 'lucide-react-native/icons/ban';
import Pipette from 'lucide-react-native/icons/pipette';
import { useRef, useState, type CSSProperties } from 'react';
import { useTranslation } from 'react-i18next';
import { itemColors } from '@/data/video_editor/look/itemColors';
import { editorTones } from './editorTones';
import { Field } from './Field';
import { Popover } from './Popover';

interface Props {
  label: string;
  /** Null is none. */
  value: string | null;
  mayBeNone?: boolean;
  onChange: (color: string | null) => void;
  onCommit: () => void;
}

export function ColorField({ label, value, mayBeNone = false, onChange, onCommit }: Props) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const swatch = useRef<HTMLButtonElement>(null);
  const choose = (color: string | null) => {
    onChange(color);
    onCommit();
    setIsOpen(false);
  };
  return (
    <Field name={label}>
      <button
        ref={swatch}
        type="button"
        aria-label={`${label}: ${value ?? t('videoEditor.settings.none')}`}
        aria-expanded={isOpen}
        onClick={() => setIsOpen(true)}
        style={{ ...swatchStyle(value), width: 44, height: 26 }}
      >
        {value === null && <Ban size={14} color={editorTones.quietText} />}
      </button>
      {isOpen && (
        <Popover anchor={swatch} label={label} onClose={() => setIsOpen(false)}>
          <div style={palette}>
            {mayBeNone && (
              <button
                type="button"
                aria-label={t('videoEditor.settings.none')}
                aria-pressed={value === null}
                onClick={() => choose(null)}
                style={swatchStyle(null)}
              >
                <Ban size={16} color={editorTones.quietText} />
              </button>
            )}
            {itemColors.map(color => (
              <button
                key={color}
                type="button"
                aria-label={color}
                aria-pressed={value === color}
                onClick={() => choose(color)}
                style={swatchStyle(color, value === color)}
              />
            ))}
            <label title={t('videoEditor.settings.ownColor')} style={swatchStyle(null)}>
              <Pipette size={16} color={editorTones.text} />
              <input
                type="color"
                aria-label={t('videoEditor.settings.ownColor')}
                value={value ?? itemColors[0]}
                onBlur={onCommit}
                onChange={({ currentTarget }) => onChange(currentTarget.value)}
                style={{ position: 'absolute', opacity: 0, width: 0, height: 0 }}
              />
            </label>
          </div>
        </Popover>
      )}
    </Field>
  );
}

const palette: CSSProperties = {
  display: 'grid',
  gridTemplateColumns: 'repeat(5, 30px)',
  gap: 8,
  padding: 6,
};

const swatchStyle = (color: string | null, isChosen = false): CSSProperties => ({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  boxSizing: 'border-box',
  width: 30,
  height: 30,
  padding: 0,
  border: `1px solid ${editorTones.edge}`,
  borderRadius: 7,
  background: color ?? editorTones.panel,
  boxShadow: isChosen
    ? `0 0 0 2px ${editorTones.panel}, 0 0 0 4px ${editorTones.accent}`
    : undefined,
  cursor: 'pointer',
});
