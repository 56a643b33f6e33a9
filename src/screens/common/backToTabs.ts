import { NavigationService } from '@/platform/navigation';

/** The phone's back key in the settings: their stack is put in order, and the tabs show again. */
export const handleBackPress = (): boolean => {
  NavigationService.popToTop();
  NavigationService.navigate('MainTab');
  return true;
};
