import { View } from 'react-native';

import { env } from '@/config/env';
import { Caption, UnderlineLinkedText } from '@/view/components/uiComponents';

import type { ScannedDevice } from '../search/useDeviceSearch';
import type { FoundSensor } from './readSensor';

/** A found sensor whose address and firmware version haven't been read. */
export const toUnread = (found?: ScannedDevice): FoundSensor => ({
  ...(found ?? { id: '', localName: '', ts: 0 }),
  macAddress: '',
  firmware: '',
});

/** Buttons with which testers end a search in each possible way, without a real sensor. */
export const SearchTestButtons = ({ ends }: { ends: Record<string, () => unknown> }) =>
  env.isDevMode ? (
    <View>
      {Object.entries(ends).map(([name, end]) => (
        <UnderlineLinkedText key={name} textComponent={Caption} onPress={() => void end()}>
          {name}
        </UnderlineLinkedText>
      ))}
    </View>
  ) : null;
