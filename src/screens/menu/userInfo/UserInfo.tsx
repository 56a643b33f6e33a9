import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { ThemeView } from '@/view/components/uiComponents';

import { ChangeId } from './ChangeId';
import { ChangePassword } from './ChangePassword';

/** Changes the email address, phone number or password for the sign-in. */
export const UserInfo = ({ route }: ScreenProps<RouteParams['UserInfo']>) => {
  const [visit, setVisit] = useState(0);
  // Resets the form when the member leaves, so that no password stays in it.
  useFocusEffect(useCallback(() => () => setVisit((last) => last + 1), []));
  const Change = route.params?.type === 'changePassword' ? ChangePassword : ChangeId;
  return (
    <ThemeView>
      <Change key={visit} />
    </ThemeView>
  );
};
