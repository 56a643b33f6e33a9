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
 * Sends a screen's requests to its machine in parallel. `isOpening` is true until all of them have
 * succeeded once, so that data which are requested only once aren't missing.
 */
export type Read = (isOpening: boolean) => Promise<unknown>[];

/**
 * Loads a machine's state when the screen opens, at each return to it or to the app, and when the
 * home's link has loaded or changed. Shows the stored state meanwhile and after a failure. What was
 * on or off minutes ago is unknown until the machine responds.
 */
export const useLoadApplianceStatus = (serviceId: ServiceId, read: Read) => {
  const showSessionError = useSessionError(serviceId);
  const { key: link, fetchKey, isOutdated } = useHomeLink(serviceId);
  const areLinksKnown = useSelector(domain.selectors.externalService.external.areLinksKnown);
  /** The link of the last successful first load, and the link that the service has rejected. */
  const opened = useRef<string>(undefined);
  const refused = useRef<string>(undefined);
  const [isUnstable, setIsUnstable] = useState(false);
  const [isRefused, setIsRefused] = useState(false);
  // A failure with another link, maybe of another home, says nothing about this one.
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
  /** Another phone has deleted the link. */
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
    /** Whether the service rejects the home's link, or the home has none. */
    isLinkLost: isRefused || isLinkDeleted,
    readAgain: load.reload,
    /** For the retry button. If the link is still rejected, asks again to renew it. */
    retryWithLink: () => {
      opened.current = undefined;
      refused.current = undefined;
      if (isLinkDeleted) void findLink();
      else load.reload();
    },
    /** For requests that aren't part of `read`. */
    trackFailure: (reading: Promise<unknown>) => void reading.catch(() => setIsUnstable(true)),
  };
};
