import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { PointBalanceLabel } from './PointBalanceLabel';

const member = withCloud();

const FAILED = '最新の情報を読み込めませんでした。';

test.each([
  ['knows', true],
  ["doesn't know", false],
])(
  'who %s the way to the points reads why there are none, and can ask again',
  async (_, isKnown) => {
    const store = await member.signIn('hanako');
    // The home's link opens the member service.
    const { fetchExternals } = domain.actions.externalService.external;
    if (isKnown) await store.dispatch(awaited(fetchExternals.request()));
    member.cloud.clearRequests();
    member.cloud.answer({ path: /./, status: 503 });
    mount(<PointBalanceLabel />, { store });
    const retry = await screen.findByRole('button', { name: 'もう一度試す' });
    screen.getByText(FAILED);
    member.cloud.recover();
    fireEvent.press(retry);
    // It stands until there is an answer.
    screen.getByText(FAILED);
    await screen.findByText('1,250 pt');
    await waitFor(() => expect(!!screen.queryByText(FAILED)).toBe(false));
    expect(member.cloud.requests({ path: /externals$/ })).toHaveLength(isKnown ? 0 : 2);
  },
);
