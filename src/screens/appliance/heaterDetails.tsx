import type { ComponentType } from 'react';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { ThemeView } from '@/view/components/uiComponents';

import { NoritzBath } from './bath/NoritzBath';
import { PurposeBath } from './bath/PurposeBath';
import { NoritzFloorHeating } from './floor/NoritzFloorHeating';
import { PurposeFloorHeating } from './floor/PurposeFloorHeating';

/** Returns a heater's screen: the bath or the floors, depending on the card that opened it. */
const toDetail = (views: Partial<Record<string, ComponentType<ScreenProps>>>) => {
  const HeaterDetail = (screen: ScreenProps<RouteParams['Noritz_Detail']>) => {
    const View = views[screen.route.params?.item?.kind ?? ''] ?? ThemeView;
    return <View {...screen} />;
  };
  return HeaterDetail;
};

export const NoritzDetail = toDetail({ bath: NoritzBath, floorHeating: NoritzFloorHeating });
export const PurposeDetail = toDetail({ bath: PurposeBath, floorHeating: PurposeFloorHeating });
