import { act, screen } from '@testing-library/react-native';

import { useToast } from '../screen/useToast';
import { mount } from '../testing/mount';

test('hides a short message when the member leaves its screen', async () => {
  let show: ReturnType<typeof useToast>['show'] = () => {};
  const Heater = () => {
    const { toast, ...handle } = useToast();
    show = handle.show;
    return toast;
  };
  const { leave } = mount(<Heater />);
  act(() => show('alarm', '送信できませんでした'));
  expect(screen.getByText('送信できませんでした')).toBeOnTheScreen();
  await leave();
  expect(screen.queryByText('送信できませんでした')).toBeNull();
});
