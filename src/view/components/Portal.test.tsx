import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { mount } from '../testing/mount';
import { Overlay } from './Overlay';
import { LowPriorityDialogs, Portal } from './Portal';

test('low-priority dialogs are hidden while another dialog is open, but not for a short message', () => {
  const toPage = (isDialogOpen: boolean) => (
    <>
      <LowPriorityDialogs>
        <Overlay visible>
          <Text>冬の講座</Text>
        </Overlay>
      </LowPriorityDialogs>
      <Portal>
        <Text>保存しました</Text>
      </Portal>
      <Overlay visible={isDialogOpen}>
        <Text>更新しますか</Text>
      </Overlay>
    </>
  );
  const { rerender } = mount(toPage(false));
  const offer = () => screen.queryByText('冬の講座');
  expect(offer()).toBeOnTheScreen();
  rerender(toPage(true));
  expect(offer()).toBeNull();
  expect(screen.getByText('更新しますか')).toBeOnTheScreen();
  rerender(toPage(false));
  expect(offer()).toBeOnTheScreen();
});
