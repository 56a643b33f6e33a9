import { useRef, useState } from 'react';

import { FailureView } from '../screen/FailureView';
import { useWhileActive } from '../screen/useWhileActive';
import { WebFrame } from './WebFrame';
import type { WebFrameProps, WebSource } from './WebFrame.types';

type Props = Pick<WebFrameProps, 'source' | 'cacheEnabled' | 'incognito' | 'title'>;

/**
 * A web page that loads once the member is there. Whoever comes back finds the page that stood there,
 * loaded anew, and so does who tries again after a failure, or has let the phone lie for long.
 */
export const WebPage = ({ source, ...options }: Props) => {
  const lastPage = useRef<Page>(undefined);
  const [view, setView] = useState<{ count: number; page?: Page; hasFailed?: boolean }>({
    count: 0,
  });
  const drawAnew = () => setView({ count: view.count + 1, page: lastPage.current });
  useWhileActive((isReturn) => isReturn || drawAnew());

  if (!view.count) return null;
  if (view.hasFailed) return <FailureView onRetry={drawAnew} />;
  return (
    <WebFrame
      {...options}
      key={view.count}
      source={toStanding(source, view.page)}
      onAddress={(address) => {
        lastPage.current = { openedWith: source.uri, address };
      }}
      onFailure={() => setView({ ...view, hasFailed: true })}
      onEnd={drawAnew}
    />
  );
};

interface Page {
  openedWith: string;
  address: string;
}

/** What stood there belongs to the address that led to it: another home has a page of its own. */
const toStanding = (source: WebSource, page?: Page): WebSource => {
  if (page?.openedWith !== source.uri || page.address === source.uri) return source;
  // Headers may hold secrets, which are for their own site only.
  const isSameSite = new URL(page.address).origin === new URL(source.uri).origin;
  return { uri: page.address, headers: isSameSite ? source.headers : undefined };
};
