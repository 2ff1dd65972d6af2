import Group from 'lucide-react-native/icons/group';
import Trash from 'lucide-react-native/icons/trash-2';
import Ungroup from 'lucide-react-native/icons/ungroup';
import { useTranslation } from 'react-i18next';
import { useEditorStore } from '../edits/editorStore';
import { groupSelection, ungroupSelection } from '../edits/groups';
import { removeSelection } from '../edits/removeItems';
import { keyNames } from '../keys/keyNames';
import { Section } from '../kit/Field';
import { ToolButton } from '../kit/ToolButton';

/** What can be done with several items, or with the group that they have become. */
export function SeveralSettings({ count = 0, groupId }: { count?: number; groupId?: string }) {
  const { t } = useTranslation();
  const store = useEditorStore();
  const [group, ungroup] = [t('videoEditor.group'), t('videoEditor.ungroup')];
  return (
    <Section title={groupId ? t('videoEditor.kinds.group') : t('videoEditor.selected', { count })}>
      {groupId ? (
        <ToolButton
          label={ungroup}
          text={ungroup}
          keys={keyNames.ungroup}
          icon={Ungroup}
          onPress={() => ungroupSelection(store)}
        />
      ) : (
        <>
          <ToolButton
            label={group}
            text={group}
            keys={keyNames.group}
            icon={Group}
            onPress={() => groupSelection(store)}
          />
          <ToolButton
            label={t('buttons.delete')}
            text={t('buttons.delete')}
            keys={keyNames.remove}
            icon={Trash}
            onPress={() => removeSelection(store)}
          />
        </>
      )}
    </Section>
  );
}
