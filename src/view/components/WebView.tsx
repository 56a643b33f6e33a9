import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { useHardwareBack } from '@/platform/hardwareBack';
import type { ScreenProps } from '@/platform/navigation/routes';

import { useTheme } from '../theme';
import { ThemeView } from './ThemeView';
import { WebFrame } from './WebFrame';
import type { WebFrameProps } from './WebFrame.types';

type Params = {
  title?: string;
  webViewProps?: Pick<WebFrameProps, 'source' | 'cacheEnabled' | 'incognito'>;
};

/** The screen of a web page. It loads anew whenever the member comes to it. */
export const WebView = ({ route: { params } }: ScreenProps<Params>) => {
  const { colors } = useTheme();
  const [visits, setVisits] = useState(0);
  useFocusEffect(useCallback(() => setVisits((count) => count + 1), []));
  useHardwareBack();
  const { source, cacheEnabled, incognito } = params?.webViewProps ?? {};
  return (
    <ThemeView backgroundColor={colors.surface}>
      {source ? (
        <WebFrame
          key={visits}
          source={source}
          cacheEnabled={cacheEnabled}
          incognito={incognito}
          title={params?.title}
        />
      ) : null}
    </ThemeView>
  );
};
