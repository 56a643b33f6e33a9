import { DrawerStatusContext } from '@react-navigation/drawer';
import { useContext } from 'react';

/** What opens by itself waits until the member has closed the menu. */
export const useIsMenuOpen = () => useContext(DrawerStatusContext) === 'open';
