import { NavigationContext } from '@react-navigation/native';
import { act } from '@testing-library/react-native';

import { mount } from '@/view/testing/mount';

import { CampaignDetail } from './CampaignDetail';

jest.mock('./useCampaign', () => ({
  useCampaign: () => ({ detail: { contents: { header: '見学会' } }, questions: [] }),
}));

const toNavigation = (isFocused: boolean) => ({
  isFocused: () => isFocused,
  addListener: () => () => {},
  setParams: jest.fn(),
});

test('an offer that was prepared names itself by the navigation that it opens with', async () => {
  const [prepared, opened] = [toNavigation(false), toNavigation(true)];
  const draw = (navigation: ReturnType<typeof toNavigation>) => (
    <NavigationContext.Provider value={navigation as never}>
      <CampaignDetail navigation={navigation as never} route={{ params: {} } as never} />
    </NavigationContext.Provider>
  );
  const { rerender } = mount(draw(prepared));
  rerender(draw(opened));
  await act(() => new Promise((next) => setTimeout(next, 100)));
  expect(opened.setParams).toHaveBeenCalledWith({ header: '見学会' });
  // That of a screen that isn't open yet refuses, and phones end the app for it.
  expect(prepared.setParams).not.toHaveBeenCalled();
});
