import { createSelector } from '@reduxjs/toolkit';

import { core } from '@/store/core';

import { SETTING_MENU } from './menuTables';

/** The menu of the selected home, without the items that the server hides for this home. */
export const getSettingMenus = createSelector(core.selectors.site.getSelectedSite, (site) => {
  const { screen, mainMenu } = site.feature ?? {};
  // `settingMenu` replaces `mainMenu`, even if it hides nothing.
  const hiddenMenu = (screen?.settingMenu ?? mainMenu)?.hiddenMenu ?? [];
  return {
    user: SETTING_MENU.user,
    menu: SETTING_MENU.menu.map(({ data }) => ({
      data: data.filter(({ screen: route }) => !route || !hiddenMenu.includes(route)),
    })),
  };
});
