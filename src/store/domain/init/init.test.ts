import { core } from '@/store/core';
import { withCloud } from '@/store/testing/signedIn';

const member = withCloud();

test.each([
  ['null', { text: 'null' }],
  ['no content', { status: 204, text: '' }],
])(
  'starts in a home if the server responds to the request for its devices with %s',
  async (_, response) => {
    member.cloud.answer({ path: /devices$/, ...response });
    member.cloud.answer({ path: /installable/, ...response });
    const store = await member.signIn('hanako');
    expect(core.selectors.device.getDeviceList(store.getState())).toEqual([]);
  },
);
