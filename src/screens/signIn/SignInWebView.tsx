import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Loading } from '@/view/components/Loading';
import { WebFrame } from '@/view/components/WebFrame';
import type { WebSource } from '@/view/components/WebFrame.types';

import { maintenanceChecker, readCallback, type CallbackData } from './memberSite';

interface Props {
  source: WebSource;
  /** The key whose presence in the callback means that the member has signed in. */
  eventType: string;
  onSignIn: (data: CallbackData) => Promise<void>;
  onMaintenance?: () => void;
  title?: string;
}

/** A sign-in page of another service. It ends when the page leads back to the app. */
export const SignInWebView = ({ source, eventType, onSignIn, onMaintenance, title }: Props) => {
  const [isReady, setIsReady] = useState(false);
  const [isSigningIn, setIsSigningIn] = useState(false);
  const hasCaught = useRef(false);

  const handleCheck = useEffectEvent((isDown: boolean) => {
    if (isDown) onMaintenance?.();
    else setIsReady(true);
  });
  useEffect(() => {
    void maintenanceChecker(source.uri).then(handleCheck);
  }, [source.uri]);

  /** The callback is caught once, and its page never loads where the phone can keep it from it. */
  const handleUrlChange = (address: string) => {
    const data = readCallback(address, eventType);
    if (!data) return true;
    if (!hasCaught.current) {
      hasCaught.current = true;
      setIsSigningIn(true);
      // After a failure the page comes back, and the member may sign in again.
      void onSignIn(data).finally(() => {
        hasCaught.current = false;
        setIsSigningIn(false);
      });
    }
    return false;
  };

  if (!isReady || isSigningIn) return <Loading visible noModal />;
  return <WebFrame source={source} title={title} onAddress={handleUrlChange} />;
};
