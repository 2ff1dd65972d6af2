import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { BottomPanel } from '@/ui/bottom_panel/BottomPanel';
import type { FilterItem, OnClosePanel } from '@/ui/bottom_panel/bottomPanelMenus';
import { showBottomPanel, type ShowBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';
import { FilterMenu } from '@/ui/bottom_panel/FilterMenu';
import { ImportMediaMenu } from '@/ui/bottom_panel/ImportMediaMenu';
import { LogoutMenu } from '@/ui/bottom_panel/LogoutMenu';
import { MenuList } from '@/ui/bottom_panel/MenuList';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Text } from '@/ui/text/Text';
import { registerMenus } from './registerMenus';

registerMenus();

const face = {
  uri: `data:image/svg+xml,${encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><path fill="cornflowerblue" d="M0 0h40v40H0z"/><circle cx="20" cy="16" r="8" fill="white"/><circle cx="20" cy="42" r="16" fill="white"/></svg>',
  )}`,
};

const filters: FilterItem[] = [
  { label: 'drawerNavigator.logout', value: 'all' },
  { label: 'organizationMenu.rename', value: 'some' },
  { label: 'upgradeToContinueModal.description', value: 'few' },
];

const organization = { id: 12, name: 'Acme', is_owner: true } as OrganizationRecord;
const still: OnClosePanel = () => undefined;

function Examples() {
  const dispatch = useDispatch();
  const [done, setDone] = useState<string[]>([]);
  const note = (what: string) => () => setDone(before => [...before, what]);

  const openers: ShowBottomPanel[] = [
    { componentName: 'LanguageSelectMenu' },
    {
      componentName: 'LogoutMenu',
      componentProps: { imageSource: face, onLogout: note('logout') },
    },
    {
      componentName: 'ImportMedia',
      componentProps: {
        withoutHandle: true,
        onPowerpointPress: note('powerpoint'),
        onGoogleSlidesPress: note('slides'),
        onYoutubePress: note('youtube'),
      },
    },
    {
      componentName: 'AnalyticsFilter',
      componentProps: {
        filters,
        currentFilter: 'some',
        onChangeFilter: value => note(`filter ${value}`)(),
        onModalHide: note('hidden'),
      },
    },
    { componentName: 'OrganizationMenu', componentProps: { organization } },
    {
      componentName: 'OrganizationSelectMenu',
      componentProps: {
        title: 'Where should the copy go?',
        onOrganizationSelect: ({ name }) => note(name)(),
      },
    },
  ];

  return (
    <>
      <Example name="The panel">
        {openers.map(opener => (
          <GenericButton
            key={opener.componentName}
            content={opener.componentName}
            width={210}
            onPress={() => dispatch(showBottomPanel(opener))}
          />
        ))}
        <Text testID="panel-actions">Actions: {done.join(', ') || 'none'}</Text>
      </Example>
      <Example name="LogoutMenu" stacked>
        <LogoutMenu imageSource={face} onLogout={note('logout')} onClosePanel={still} />
      </Example>
      <Example name="ImportMediaMenu" stacked>
        <ImportMediaMenu onYoutubePress={note('youtube')} onClosePanel={still} />
      </Example>
      <Example name="FilterMenu, long list" style={styles.lists}>
        <View style={styles.list}>
          <FilterMenu
            filters={filters}
            currentFilter="few"
            onChangeFilter={note('filter')}
            onClosePanel={still}
          />
        </View>
        <View style={styles.list}>
          <MenuList
            maxHeight={200}
            entries={['Acme', 'Northwind Training and Education', 'Contoso', 'Fabrikam'].map(
              title => ({ key: title, title, onPress: note(title) }),
            )}
          />
        </View>
      </Example>
      <BottomPanel />
    </>
  );
}

const styles = StyleSheet.create({
  lists: { alignItems: 'flex-start' },
  list: { flexGrow: 1, flexBasis: 240 },
});

export const bottomPanelGallery: GallerySection = { title: 'Bottom panel', Examples };
