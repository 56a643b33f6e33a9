import { Linking } from 'react-native';

import { toIncomingLinks } from './toIncomingLinks';

export const incomingLinks = toIncomingLinks({
  getFirst: () => Linking.getInitialURL(),
  listen: (listener) => {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
});
