import { DrawerStatusContext } from '@react-navigation/drawer';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import { NavigationService } from '@/platform/navigation';
import { mount } from '@/view/testing/mount';

import { ProfileDialog } from './ProfileDialog';

const Home = () => {
  const [isMenuOpen, setIsMenuOpen] = useState(true);
  return (
    <DrawerStatusContext.Provider value={isMenuOpen ? 'open' : 'closed'}>
      <Text onPress={() => setIsMenuOpen(!isMenuOpen)}>メニュー</Text>
      <ProfileDialog />
    </DrawerStatusContext.Provider>
  );
};

test('shows the dialog only while the menu is closed, and not again after a confirm', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue(true);
  mount(<Home />);
  const turnMenu = () => fireEvent.press(screen.getByText('メニュー'));
  const request = () => screen.queryByText('プロフィール更新のお願い');
  expect(request()).toBeNull();
  turnMenu();
  expect(request()).toBeOnTheScreen();
  // A link can open the menu over the dialog.
  turnMenu();
  expect(request()).toBeNull();
  expect(navigate).not.toHaveBeenCalled();
  turnMenu();
  await act(async () => void fireEvent.press(screen.getByText('更新する')));
  expect(navigate).toHaveBeenCalledTimes(1);
  turnMenu();
  turnMenu();
  expect(request()).toBeNull();
});
