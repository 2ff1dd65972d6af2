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
  return (
    <Section title={groupId ? t('videoEditor.kinds.group') : t('videoEditor.selected', { count })}>
      {groupId ? (
        <ToolButton
          isNamed
          label={t('videoEditor.ungroup')}
          keys={keyNames.ungroup}
          icon={Ungroup}
          onPress={() => ungroupSelection(store)}
        />
      ) : (
        <>
          <ToolButton
            isNamed
            label={t('videoEditor.group')}
            keys={keyNames.group}
            icon={Group}
            onPress={() => groupSelection(store)}
          />
          <ToolButton
            isNamed
            label={t('buttons.delete')}
            keys={keyNames.remove}
            icon={Trash}
            onPress={() => removeSelection(store)}
          />
        </>
      )}
    </Section>
  );
}
