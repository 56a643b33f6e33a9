import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';

import type { SiteRecord } from '@/api/site';
import { selector } from '@/store/core/site/selectors';

/** Lets the selected home choose its own variant of a screen. */
export const withCustomScreen = <
  Props extends object,
  Screens extends Record<string, ComponentType<Props & { selectedSite: Partial<SiteRecord> }>>,
>(
  screens: Screens,
  key: keyof Screens & string,
) => {
  const WithCustomScreen = (props: Props) => {
    const selectedSite = useSelector(selector.getSelectedSite);
    const variant = selectedSite.feature?.screen?.customScreen?.[key] ?? key;
    const Screen = screens[Object.hasOwn(screens, variant) ? variant : key]!;
    return <Screen {...props} selectedSite={selectedSite} />;
  };
  WithCustomScreen.displayName = `withCustomScreen(${key})`;
  return WithCustomScreen;
};
