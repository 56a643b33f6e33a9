import { act } from '@testing-library/react-native';

import { domain } from '@/store/domain';
import { sessionLost } from '@/store/runtime/signedOut';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { useErrorDialogAfterLeaving } from './useErrorDialogAfterLeaving';

const member = withCloud();

const { dialog } = domain.actions.uiScreen;

test('shows each failed command once to a member who has left the screen, and none after a sign-out', async () => {
  const store = await member.signIn('hanako');
  let tell: ReturnType<typeof useErrorDialogAfterLeaving>;
  const Heater = () => {
    tell = useErrorDialogAfterLeaving();
    return null;
  };
  const { leave } = mount(<Heater />, { store });
  await leave();
  const getTitle = () => {
    const { visible, title } = domain.selectors.uiScreen.dialog.dialogProps(store.getState());
    return visible ? title : undefined;
  };
  // If the heater doesn't respond, all commands fail at the same time.
  const failed = { siteId: 'homea', text: '送信できませんでした' };
  act(() => {
    for (const title of ['電源', '床暖房', '床暖房']) tell({ ...failed, title });
  });
  const read: unknown[] = [];
  while (getTitle()) {
    read.push(getTitle());
    await act(async () => store.dispatch(dialog.cancel(undefined)));
  }
  expect(read).toEqual(['電源', '床暖房']);

  act(() => void store.dispatch(sessionLost()));
  act(() => tell({ ...failed, title: '電源' }));
  expect(getTitle()).toBeUndefined();
});
