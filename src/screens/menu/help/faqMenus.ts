import { createSelector } from '@reduxjs/toolkit';

import { core } from '@/store/core';
import type { TextKey } from '@/translations';

interface FaqMenu {
  label: string;
  /** The page's path on the support site. */
  uri: string;
}

export const FAQ_MENU_KEYS = ['setting', 'trouble'] as const;

export const FAQ_MENU: Record<(typeof FAQ_MENU_KEYS)[number], FaqMenu & { label: TextKey }> = {
  setting: { label: 'About setting', uri: 'setting_support/' },
  trouble: { label: 'When in trouble', uri: 'trouble_support/' },
};

/** The items of the FAQ. The selected home can replace their labels and pages. */
export const getFaqMenus = createSelector(
  core.selectors.site.getSelectedSite,
  ({ option }): FaqMenu[] =>
    FAQ_MENU_KEYS.map((key) => {
      const { label, uri } = option?.support?.[key] ?? {};
      return { label: label || FAQ_MENU[key].label, uri: uri || FAQ_MENU[key].uri };
    }),
);
