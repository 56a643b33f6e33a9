import { View } from 'react-native';

import { env } from '@/config/env';
import { Caption, UnderlineLinkedText } from '@/view/components/uiComponents';

import type { ScannedDevice } from '../search/useDeviceSearch';
import type { FoundSensor } from './readSensor';

/** What a search has found by now, though nobody has asked it who it is. */
export const toUnread = (found?: ScannedDevice): FoundSensor => ({
  ...(found ?? { id: '', localName: '', ts: 0 }),
  macAddress: '',
  firmware: '',
});

/** Testers reach each end of a search at a press, without a sensor that behaves that way. */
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
