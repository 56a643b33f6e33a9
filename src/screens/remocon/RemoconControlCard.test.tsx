import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';

import type { RemoconCard } from '@/store/domain/service/remocon/module';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { remoconCards } from './RemoconControlCard';

let mockFails = true;
const mockPad = () => <Text>テレビの音量</Text>;
jest.mock('./withCodes', () => {
  if (mockFails) throw new Error('It could not be loaded');
  return { RemoconPad: mockPad };
});

const member = withCloud();

test('shows an error if the codes can’t be loaded, and opens the pad at the next press', async () => {
  const [{ Card }] = Object.values(remoconCards) as [
    { Card: ComponentType<{ item: RemoconCard }> },
  ];
  const item = { id: 'card', remoconId: 'tv', type: 'remocon', name: 'テレビ' } as RemoconCard;
  mount(<Card item={item} />, { store: await member.signIn('hanako') });
  const open = () => fireEvent.press(screen.getByRole('button', { name: 'テレビ リモコン' }));
  open();
  fireEvent.press(await screen.findByRole('button', { name: '確認' }));
  mockFails = false;
  open();
  await screen.findByText('テレビの音量');
});
