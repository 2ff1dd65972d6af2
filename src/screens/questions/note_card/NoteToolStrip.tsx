import TextAlignCenter from 'lucide-react-native/icons/text-align-center';
import TextAlignEnd from 'lucide-react-native/icons/text-align-end';
import TextAlignStart from 'lucide-react-native/icons/text-align-start';
import Trash2 from 'lucide-react-native/icons/trash-2';
import Type from 'lucide-react-native/icons/type';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import type { SummaryCard } from '@/data/content/records/veskRecords';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { Touchable } from '@/ui/buttons/Touchable';
import { colors, radii } from '@/ui/theme/theme';
import type { RootState } from '@/root/store/rootReducer';
import { ColorDot } from './ColorDot';

export interface NoteToolProps {
  note: SummaryCard;
  /** The panel that is open. */
  editableProp?: EditableProp;
  onIconPress: (panel?: EditableProp) => void;
  onChange: (note: SummaryCard) => void;
  onDelete: (id?: number) => void;
  disableDelete: boolean;
}

const alignIcons = { center: TextAlignCenter, left: TextAlignStart, right: TextAlignEnd };
const icon = { size: 22, strokeWidth: 1.75, color: colors.darkPrimary };

/** What can be done with a card: how its text stands and looks, its colour, its end. */
export function NoteToolStrip({
  note,
  editableProp,
  onIconPress,
  onChange,
  onDelete,
  disableDelete,
}: NoteToolProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const AlignIcon = alignIcons[note.align];

  const align = () => {
    dispatch(trackEvent({ event: 'change_alignment' }));
    onChange({ ...note, align: getNextAlignment(note) });
  };
  const toggle = (panel: EditableProp, event: string) => () => {
    if (editableProp === panel) {
      onIconPress();
      return;
    }
    const vesk_id = selectedVeskIdSelector(store.getState());
    dispatch(trackEvent({ event, props: { vesk_id } }));
    onIconPress(panel);
  };

  return (
    <View style={styles.strip}>
      <Tool label={t('addSummaryNotes.align')} onPress={align}>
        {AlignIcon && <AlignIcon {...icon} />}
      </Tool>
      <Tool
        label={t('addSummaryNotes.font')}
        isOpen={editableProp === EditableProp.font}
        onPress={toggle(EditableProp.font, 'change_font')}
      >
        <Type {...icon} strokeWidth={editableProp === EditableProp.font ? 3 : 1.75} />
      </Tool>
      <Tool
        label={t('addSummaryNotes.deleteCard')}
        isHidden={disableDelete}
        onPress={() => onDelete(note.id)}
      >
        <Trash2 {...icon} />
      </Tool>
      <Tool
        label={t('addSummaryNotes.color')}
        isOpen={editableProp === EditableProp.color}
        onPress={toggle(EditableProp.color, 'change_background_color')}
      >
        <ColorDot cardColor={note.color} isChosen={editableProp === EditableProp.color} />
      </Tool>
    </View>
  );
}

interface ToolProps {
  label: string;
  isOpen?: boolean;
  /** Keeps its place, so that the others stay in theirs. */
  isHidden?: boolean;
  onPress: () => void;
  children: ReactNode;
}

const Tool = ({ label, isOpen, isHidden = false, onPress, children }: ToolProps) => (
  <Touchable
    accessibilityLabel={label}
    aria-expanded={isOpen}
    aria-hidden={isHidden}
    disabled={isHidden}
    onPress={onPress}
    style={[styles.tool, isHidden && styles.hidden]}
  >
    {children}
  </Touchable>
);

/** What the panel below the cards offers. */
export const EditableProp = { color: 0, font: 1 } as const;
export type EditableProp = (typeof EditableProp)[keyof typeof EditableProp];

const nextAlignment = { center: 'right', right: 'left', left: 'center' } as const;

const getNextAlignment = ({ align }: SummaryCard): SummaryCard['align'] =>
  nextAlignment[align] ?? 'center';

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', justifyContent: 'space-between' },
  tool: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
  },
  hidden: { opacity: 0 },
});
