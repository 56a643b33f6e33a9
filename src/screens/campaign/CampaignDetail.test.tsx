import { NavigationContext } from '@react-navigation/native';
import { waitFor } from '@testing-library/react-native';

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

test('sets the title of a page that was rendered in advance only after the page has opened', async () => {
  const [prepared, opened] = [toNavigation(false), toNavigation(true)];
  const draw = (navigation: ReturnType<typeof toNavigation>) => (
    <NavigationContext.Provider value={navigation as never}>
      <CampaignDetail navigation={navigation as never} route={{ params: {} } as never} />
    </NavigationContext.Provider>
  );
  const { rerender } = mount(draw(prepared));
  rerender(draw(opened));
  await waitFor(() => expect(opened.setParams).toHaveBeenCalledWith({ header: '見学会' }));
  // `setParams` throws before the screen has opened, which crashes the app on phones.
  expect(prepared.setParams).not.toHaveBeenCalled();
});
