import { NavigationService } from '@/platform/navigation';

/** For the phone's back key in the settings: closes their screens and shows the tabs. */
export const handleBackPress = (): boolean => {
  NavigationService.popToTop();
  NavigationService.navigate('MainTab');
  return true;
};
