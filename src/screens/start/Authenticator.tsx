import { useEffect } from 'react';

import { identity } from '@/api/clients';
import { NavigationService } from '@/platform/navigation';
import { Loading } from '@/view/components/Loading';
import { ThemeView } from '@/view/components/ThemeView';

/** Decides at the start whether somebody is signed in on this phone. No server is asked. */
export const Authenticator = () => {
  useEffect(() => {
    const check = async () => {
      const user = await identity.getStoredUser().catch(() => null);
      NavigationService.navigate(user ? 'AppLoader' : 'Initial');
    };
    void check();
  }, []);
  return (
    <ThemeView>
      <Loading visible noModal />
    </ThemeView>
  );
};
