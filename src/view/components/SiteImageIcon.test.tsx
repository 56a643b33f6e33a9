import { fireEvent, screen } from '@testing-library/react-native';

import { svgIcons } from '@/assets/icons';
import { store } from '@/store/app';

import { mount } from '../testing/mount';
import { Image } from './Image';
import { SiteImageIcon } from './SiteImageIcon';
import { SvgUri } from './SvgUri';

test("shows a face icon when a home's picture can't be loaded, until the address changes", () => {
  const toIcon = (uri: string) => <SiteImageIcon imageSource={{ uri }} />;
  const { rerender } = mount(toIcon('https://files.test/gone'), { store });
  const getPicture = () => screen.UNSAFE_queryByType(Image);
  fireEvent(getPicture()!, 'error', { error: '404' });
  expect(getPicture()).toBeNull();
  expect(screen.UNSAFE_getByType(SvgUri).props.svgXmlData).toBe(svgIcons.face);
  rerender(toIcon('https://files.test/new'));
  expect(getPicture()).toBeTruthy();
});
