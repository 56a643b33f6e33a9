import type { FeatureRoutes, RouteTable } from '@/platform/navigation/routes';
import type { ContentAction } from '@/store/domain/contentAction';
import { tName } from '@/translations';
import { itemTitleOf, textOf, withHeader } from '@/view/components/route';
import { RefreshButton, WebView } from '@/view/components/uiComponents';
import type { WebViewRouteParams } from '@/view/components/WebView';

import { ContentDetail } from './ContentDetail';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    WebView: WebViewRouteParams;
    Advertisement_Detail: { item?: { title?: string; name?: string; contents?: ContentAction } };
  }
}

const pages: RouteTable = {
  WebView: withHeader(
    () => WebView,
    (props) => ({ title: textOf(props, 'title') }),
  ),
  Advertisement_Detail: withHeader(
    () => ContentDetail,
    (props) => ({
      title: tName(itemTitleOf(props)),
      right: props.route.params?.onRefresh && (
        <RefreshButton testID="Advertisement_refresh_button" />
      ),
    }),
  ),
};

/** Web pages that the server links to, and pages that it sends with a card or a message. */
export const contentRoutes: FeatureRoutes = { ServiceStack: pages, MessageStack: pages };
