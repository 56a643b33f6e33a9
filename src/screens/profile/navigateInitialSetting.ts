import { NavigationService } from '@/platform/navigation';

/** The kits with which a new member's device guide starts. */
const packages: Record<string, string> = {
  orvel: 'STARTER_KIT',
  orvelm: 'ORVEL_CELLULAR_M',
  orvel3: 'ORVEL_CELLULAR_3',
  gasalarm: 'GAS_ALARM',
};

/** Where a member goes on after the first profile. */
export const navigateInitialSetting = (initialModel: string | undefined) => {
  const pack = initialModel && Object.hasOwn(packages, initialModel) && packages[initialModel];
  const isTaken = !!pack && NavigationService.navigate('InitialSetting', { pack, isInit: true });
  if (!isTaken) NavigationService.navigate('App');
};
