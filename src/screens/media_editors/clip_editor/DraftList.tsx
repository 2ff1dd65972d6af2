import Trash2 from 'lucide-react-native/icons/trash-2';
import { useTranslation } from 'react-i18next';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { i18n } from '@/core/texts/i18n';
import { playerTimeTimeConvertor } from '@/shared/media/players/playerTimeTimeConvertor';
import type { clipDrafts } from '@/platform/clip_drafts/clipDrafts';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { EditorButton } from '../EditorButton';
import { EditorScreen } from '../EditorScreen';

export type ListedDraft = Awaited<ReturnType<typeof clipDrafts.list>>[number];

interface Props {
  drafts: ListedDraft[];
  onOpen: (id: string) => void;
  onRemove: (id: string) => void;
  onNew: () => void;
  onLeave: () => void;
}

/** The videos that were begun, the newest first. */
export function DraftList({ drafts, onOpen, onRemove, onNew, onLeave }: Props) {
  const { t } = useTranslation();
  const dateOf = (savedAt: number) =>
    new Intl.DateTimeFormat(i18n.language, { dateStyle: 'medium', timeStyle: 'short' }).format(
      savedAt,
    );
  return (
    <EditorScreen
      onLeave={onLeave}
      title={
        <Text accessibilityRole="header" style={styles.title}>
          {t('clipEditor.drafts')}
        </Text>
      }
    >
      <ScrollView contentContainerStyle={styles.list}>
        {drafts.length === 0 && <Text style={styles.date}>{t('clipEditor.noDrafts')}</Text>}
        {drafts.map(({ id, savedAt, start, end, thumbnail }) => (
          <View key={id} style={styles.row}>
            <Touchable
              dataSet={{ cy: 'clip-editor-draft' }}
              onPress={() => onOpen(id)}
              style={styles.draft}
            >
              {thumbnail ? (
                <Image source={{ uri: thumbnail }} style={styles.picture} />
              ) : (
                <View style={styles.picture} />
              )}
              <View style={styles.texts}>
                {end > start && (
                  <Text style={styles.length}>{playerTimeTimeConvertor(end - start)}</Text>
                )}
                <Text numberOfLines={1} style={styles.date}>
                  {dateOf(savedAt)}
                </Text>
              </View>
            </Touchable>
            <EditorButton
              icon={Trash2}
              size={20}
              label={t('buttons.delete')}
              onPress={() => onRemove(id)}
            />
          </View>
        ))}
      </ScrollView>
      <GenericButton content={t('clipEditor.new')} onPress={onNew} style={styles.new} width={240} />
    </EditorScreen>
  );
}

const styles = StyleSheet.create({
  title: { color: colors.white, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18 },
  list: { gap: 12, width: '100%', maxWidth: 560, alignSelf: 'center', padding: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  draft: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    borderRadius: radii.small,
  },
  picture: { width: 64, height: 88, borderRadius: radii.small, backgroundColor: colors.gray12 },
  texts: { flex: 1, gap: 6 },
  length: { color: colors.white, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18 },
  date: { color: colors.lightGray5, fontSize: fontSizes.s14 },
  new: { alignSelf: 'center' },
});
