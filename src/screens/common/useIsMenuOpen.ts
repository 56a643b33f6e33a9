import { DrawerStatusContext } from '@react-navigation/drawer';
import { useContext } from 'react';

/** For dialogs that open by themselves, which wait until the menu is closed. */
export const useIsMenuOpen = () => useContext(DrawerStatusContext) === 'open';
