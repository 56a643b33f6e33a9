import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { PointBalanceLabel } from './PointBalanceLabel';

const member = withCloud();

const FAILED = '最新の情報を読み込めませんでした。';

test.each([
  ['with a known link', true],
  ['without a known link', false],
])(
  'shows an error with a retry button until the balance has been loaded, %s',
  async (_, isKnown) => {
    const store = await member.signIn('hanako');
    // Requests to the member service need the home's link.
    const { fetchExternals } = domain.actions.externalService.external;
    if (isKnown) await store.dispatch(awaited(fetchExternals.request()));
    member.cloud.clearRequests();
    member.cloud.answer({ path: /./, status: 503 });
    mount(<PointBalanceLabel />, { store });
    const retry = await screen.findByRole('button', { name: 'もう一度試す' });
    screen.getByText(FAILED);
    member.cloud.recover();
    fireEvent.press(retry);
    // The error stays until there is a response.
    screen.getByText(FAILED);
    await screen.findByText('1,250 pt');
    await waitFor(() => expect(!!screen.queryByText(FAILED)).toBe(false));
    expect(member.cloud.requests({ path: /externals$/ })).toHaveLength(isKnown ? 0 : 2);
  },
);
