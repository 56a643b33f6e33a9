import { NavigationService } from '@/platform/navigation';

/** The guide for each model of a first device. */
const packages: Record<string, string> = {
  orvel: 'STARTER_KIT',
  orvelm: 'ORVEL_CELLULAR_M',
  orvel3: 'ORVEL_CELLULAR_3',
  gasalarm: 'GAS_ALARM',
};

/** Opens the guide for the first device, or else the home tab. */
export const navigateInitialSetting = (initialModel: string | undefined) => {
  const pack = initialModel && Object.hasOwn(packages, initialModel) && packages[initialModel];
  const isTaken = !!pack && NavigationService.navigate('InitialSetting', { pack, isInit: true });
  if (!isTaken) NavigationService.navigate('App');
};
