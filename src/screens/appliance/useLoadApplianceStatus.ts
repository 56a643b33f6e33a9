import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { isSessionErrorStatus, useSessionError } from '@/screens/common/sessionErrors';
import { useHomeLink } from '@/screens/common/useHomeLink';
import { useLinkedLoad } from '@/screens/common/useLinkedLoad';
import { domain } from '@/store/domain';
import { forgetOldStates } from '@/store/domain/externalService/appliance/machineState';
import { useAppDispatch } from '@/store/hooks';
import { useWhileActive } from '@/view/screen/useWhileActive';

export type ServiceId = 'noritz_2020' | 'purpose_2020' | 'sony_mfl';

/**
 * What a screen asks its machine for, side by side. Opening counts until one such reading has
 * succeeded: what is asked only once may not be missing afterwards.
 */
export type Read = (isOpening: boolean) => Promise<unknown>[];

/**
 * Asks a machine how it stands: when the screen opens, at each return to it or to the app, and when
 * the home's link has come or is a new one. What is stored stands meanwhile, and after a failure; what
 * was on or off minutes ago is unknown until the machine answers.
 */
export const useLoadApplianceStatus = (serviceId: ServiceId, read: Read) => {
  const showSessionError = useSessionError(serviceId);
  const { key: link, fetchKey, isOutdated } = useHomeLink(serviceId);
  const areLinksKnown = useSelector(domain.selectors.externalService.external.areLinksKnown);
  /** The links over which an opening reading has succeeded, and was refused. */
  const opened = useRef<string>(undefined);
  const refused = useRef<string>(undefined);
  const [isUnstable, setIsUnstable] = useState(false);
  const [isRefused, setIsRefused] = useState(false);
  // What has failed over another link, maybe another home's, says nothing about this one.
  const [lastLink, setLastLink] = useState(link);
  if (lastLink !== link) {
    setLastLink(link);
    setIsUnstable(false);
    setIsRefused(false);
  }
  const [returns, setReturns] = useState(0);
  const dispatch = useAppDispatch();
  useWhileActive((isReturn) => {
    dispatch(forgetOldStates());
    if (isReturn) setReturns((count) => count + 1);
  });

  const ask = async () => {
    const isOpening = opened.current !== link;
    const results = await Promise.allSettled(read(isOpening));
    const errors = results.flatMap((result) =>
      result.status === 'rejected' ? [result.reason as unknown] : [],
    );
    if (await isOutdated(errors)) return;
    const isNowRefused = errors.some(isSessionErrorStatus);
    setIsUnstable(errors.length > 0);
    setIsRefused(isNowRefused);
    if (!errors.length) opened.current = link;
    if (!isOpening || refused.current === link || !isNowRefused) return;
    refused.current = link;
    void showSessionError();
  };
  const load = useLinkedLoad(serviceId, ask, { dataKey: returns, reloadOnFocus: true });
  /** Another phone has given the link up. */
  const isLinkDeleted = load.hasFailed && areLinksKnown && !link;
  const findLink = async () => {
    try {
      if (!(await fetchKey())) await showSessionError({ isLinkDeleted });
    } catch {
      load.reload();
    }
  };
  return {
    isAsking: load.isLoading,
    isUnstable: isUnstable || load.hasFailed,
    /** It isn't the line: the service no longer knows the home, or the home has no link to it. */
    isLinkLost: isRefused || isLinkDeleted,
    readAgain: load.reload,
    /** The member's own try. Whoever has put off linking again is asked once more. */
    retryWithLink: () => {
      opened.current = undefined;
      refused.current = undefined;
      if (isLinkDeleted) void findLink();
      else load.reload();
    },
    /** For what is asked in between. */
    trackFailure: (reading: Promise<unknown>) => void reading.catch(() => setIsUnstable(true)),
  };
};
