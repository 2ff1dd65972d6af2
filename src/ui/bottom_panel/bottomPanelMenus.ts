import type { ComponentType } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { TextKey } from '@/core/texts/textKey';
import type { OrganizationRecord } from '@/data/accounts/userRecords';

export const EBottomPanelComponentName = {
  OrganizationMenu: 'OrganizationMenu',
  LanguageSelectMenu: 'LanguageSelectMenu',
  LogoutMenu: 'LogoutMenu',
  OrganizationSelectMenu: 'OrganizationSelectMenu',
  ImportMedia: 'ImportMedia',
  AnalyticsFilter: 'AnalyticsFilter',
} as const;
export type EBottomPanelComponentName =
  (typeof EBottomPanelComponentName)[keyof typeof EBottomPanelComponentName];

export interface FilterItem {
  /** Key of the text. */
  label: TextKey;
  value: string;
}

/** What the opener of each menu gives. */
export interface BottomPanelMenuProps {
  OrganizationMenu: { organization: OrganizationRecord };
  LanguageSelectMenu: object;
  LogoutMenu: { imageSource: ImageSourcePropType; onLogout: () => void; onClose?: () => void };
  OrganizationSelectMenu: {
    title: string;
    /** Only where the user may create. */
    isCreator?: boolean;
    onOrganizationSelect: (organization: OrganizationRecord) => void;
  };
  ImportMedia: {
    onPowerpointPress?: () => void;
    onGoogleSlidesPress?: () => void;
    onYoutubePress?: () => void;
    onInstagramPress?: () => void;
    onFacebookPress?: () => void;
    onTiktokPress?: () => void;
  };
  AnalyticsFilter: {
    filters: FilterItem[];
    currentFilter: string;
    onChangeFilter: (value: string) => void;
  };
}

/** Closes the panel and, once it is gone, runs the action. */
export type OnClosePanel = (action?: () => unknown) => void;

export type MenuProps<Name extends EBottomPanelComponentName> = BottomPanelMenuProps[Name] & {
  onClosePanel: OnClosePanel;
};

type BottomPanelMenus = {
  [Name in EBottomPanelComponentName]?: ComponentType<MenuProps<Name>>;
};

/** Without inherited keys: a name that no menu has finds nothing. */
export const bottomPanelMenus: BottomPanelMenus = Object.create(null);

/** The root fills the table at start: some menus need what stands above this folder. */
export function registerBottomPanelMenus(menus: BottomPanelMenus) {
  Object.assign(bottomPanelMenus, menus);
}
