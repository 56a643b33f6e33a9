import { core } from '@/store/core';
import { withCloud } from '@/store/testing/signedIn';

const member = withCloud();

test.each([
  ['null', { text: 'null' }],
  ['no content', { status: 204, text: '' }],
])('the app starts in a home for which the devices are %s', async (_, response) => {
  member.cloud.answer({ path: /devices$/, ...response });
  member.cloud.answer({ path: /installable/, ...response });
  const store = await member.signIn('hanako');
  expect(core.selectors.device.getDeviceList(store.getState())).toEqual([]);
});
