import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { isSessionErrorStatus, useSessionError } from '@/screens/common/sessionErrors';
import { useLinkedLoad } from '@/screens/common/useLinkedLoad';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useStay } from '@/view/screen/useStay';

export type ServiceId = 'noritz_2020' | 'purpose_2020' | 'sony_mfl';

/**
 * What a screen asks its machine for, side by side. Opening counts until one such reading has
 * succeeded: what is asked only once may not be missing afterwards.
 */
export type Read = (isOpening: boolean) => Promise<unknown>[];

/**
 * Asks a machine how it stands: when the screen opens, at each return to it or to the app, and when
 * the home's link has come or is a new one. The stored state stands meanwhile, and after a failure.
 */
export const useReadings = (serviceId: ServiceId, read: Read) => {
  const showSessionError = useSessionError(serviceId);
  const link = useSelector(
    (state: AppState) => domain.selectors.externalService[serviceId].getHeaders(state).authKey,
  );
  /** The links over which an opening reading has succeeded, and was refused. */
  const opened = useRef<string>(undefined);
  const refused = useRef<string>(undefined);
  const [isUnstable, setIsUnstable] = useState(false);
  const [returns, setReturns] = useState(0);
  useStay((isReturn) => isReturn && setReturns((count) => count + 1));

  const ask = async () => {
    const isOpening = opened.current !== link;
    const results = await Promise.allSettled(read(isOpening));
    const errors = results.flatMap((result) =>
      result.status === 'rejected' ? [result.reason as unknown] : [],
    );
    setIsUnstable(errors.length > 0);
    if (!errors.length) opened.current = link;
    if (!isOpening || refused.current === link || !errors.some(isSessionErrorStatus)) return;
    refused.current = link;
    void showSessionError();
  };
  const load = useLinkedLoad(serviceId, ask, { by: returns, eachVisit: true });
  return {
    isAsking: load.isLoading,
    isUnstable: isUnstable || load.hasFailed,
    readAgain: load.reload,
  };
};
