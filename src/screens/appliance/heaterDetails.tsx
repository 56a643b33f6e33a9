import type { ComponentType } from 'react';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { NotAvailable } from '@/screens/common/NotAvailable';
import { ThemeView } from '@/view/components/ThemeView';

import { NoritzFloorHeating } from './floor/NoritzFloorHeating';
import { PurposeFloorHeating } from './floor/PurposeFloorHeating';

/** A heater has a card for its bath and one for its floors; each leads to a view of its own. */
const toDetail = (views: Partial<Record<string, ComponentType<ScreenProps>>>) => {
  const HeaterDetail = (screen: ScreenProps<RouteParams['Noritz_Detail']>) => {
    const View = views[screen.route.params?.item?.kind ?? ''] ?? ThemeView;
    return <View {...screen} />;
  };
  return HeaterDetail;
};

export const NoritzDetail = toDetail({ bath: NotAvailable, floorHeating: NoritzFloorHeating });
export const PurposeDetail = toDetail({ bath: NotAvailable, floorHeating: PurposeFloorHeating });
