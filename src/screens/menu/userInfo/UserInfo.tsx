import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { ThemeView } from '@/view/components/uiComponents';

import { ChangeId } from './ChangeId';
import { ChangePassword } from './ChangePassword';

/** What the member signs in with: the ID, or the password. */
export const UserInfo = ({ route }: ScreenProps<RouteParams['UserInfo']>) => {
  const [visit, setVisit] = useState(0);
  // No password waits here for whoever picks up the phone next.
  useFocusEffect(useCallback(() => () => setVisit((last) => last + 1), []));
  const Change = route.params?.type === 'changePassword' ? ChangePassword : ChangeId;
  return (
    <ThemeView>
      <Change key={visit} />
    </ThemeView>
  );
};
