import { registerBottomPanelMenus } from '@/ui/bottom_panel/bottomPanelMenus';
import { FilterMenu } from '@/ui/bottom_panel/FilterMenu';
import { ImportMediaMenu } from '@/ui/bottom_panel/ImportMediaMenu';
import { LanguageSelectMenu } from '@/ui/bottom_panel/LanguageSelectMenu';
import { LogoutMenu } from '@/ui/bottom_panel/LogoutMenu';
import { OrganizationMenu } from './OrganizationMenu';
import { OrganizationSelectMenu } from './OrganizationSelectMenu';

/** Everything that the bottom panel can show. */
export function registerMenus() {
  registerBottomPanelMenus({
    OrganizationMenu,
    LanguageSelectMenu,
    LogoutMenu,
    OrganizationSelectMenu,
    ImportMedia: ImportMediaMenu,
    AnalyticsFilter: FilterMenu,
  });
}
