import { bleManager } from './bleManager';
import { sendSetting } from './sendSetting';

const LOST = 'The connection has ended';

/** The network, the hub's results before and after the attempt, and the result that counts. */
type Attempt = [ssid: string, before: string | undefined, after: string, received?: string];

let hubs = 0;

test.each<[string, ...Attempt[]]>([
  ['changes at once', ['home', '-1', '0', '0']],
  ['changes after the attempt', ['home', '-1', '-1'], ['home', '0', '0', '0']],
  ['changes again with each attempt', ['home', '-1', '-1'], ['home', '0', '-1', '0']],
  ['changes after an old success', ['home', '0', '-1'], ['home', '-1', '0', '0']],
  ['changes after a failure', ['home', '0', '1', '1'], ['home', '1', '0', '0']],
  ['changes after the connection was lost', ['home', '-1', LOST], ['home', '0', LOST, '0']],
  ['stays after a success', ['home', '-1', '0', '0'], ['home', '0', LOST, '0']],
  ['disappears after a success', ['home', '-1', '0', '0'], ['home', '-1', '-1']],
  ['becomes a failure at the next attempt', ['home', '-1', '-1'], ['home', '0', '1', '1']],
  ['was not known before the attempt', ['home', undefined, '0', '0'], ['home', '0', '0', '0']],
  [
    'may be that of an earlier setting',
    ['home', '0', '0'],
    ['home', '0', LOST],
    ['home', '0', '0'],
  ],
  ['is that of another network', ['guest', '-1', '-1'], ['home', '0', '0'], ['guest', '0', '0']],
])(
  'decides whether a hub has received a setting that it did not confirm: its result %s',
  async (...sequence) => {
    const [, ...attempts] = sequence;
    const id = `hub${++hubs}`;
    for (const [ssid, before, after, received] of attempts) {
      const results = [before, after];
      const installer = {
        readSettingError: async () => results.shift(),
        writeSetting: async () => false,
      };
      jest.spyOn(bleManager, 'isConnected').mockResolvedValue(after !== LOST);
      const { isReceived, code } = await sendSetting(installer, id, { ssid });
      expect(isReceived ? code : undefined).toBe(received);
    }
  },
);
