import { bleManager } from './bleManager';
import { sendSetting } from './sendSetting';

const send = (result?: string) => {
  const installer = { readSettingError: async () => result, writeSetting: async () => false };
  return sendSetting(installer, 'hub', { ssid: 'home' });
};

test.each([
  ['0', true],
  ['1', true],
  ['-1', false],
  ['', false],
  [undefined, false],
])(
  'decides by the result %j whether a hub has received a setting that it did not confirm: %s',
  async (result, isReceived) => {
    jest.spyOn(bleManager, 'isConnected').mockResolvedValue(true);
    const outcome = { isReceived, code: result };
    // A second attempt is judged like the first one.
    expect([await send(result), await send(result)]).toEqual([outcome, outcome]);
  },
);

test('a setting has failed if the hub did not confirm it, and the connection has ended', async () => {
  jest.spyOn(bleManager, 'isConnected').mockResolvedValue(false);
  expect(await send('0')).toMatchObject({ isReceived: false });
});
