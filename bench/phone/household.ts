import type { Cloud } from '../../cloud';
import { subOf } from '../../cloud/resources/users/members';

const SITE = 'homea';
const HOUR = 3600;
const MESSAGES = 200;
const HUBS = 4;
const SENSORS = 16;

/** Replaces the home's devices by hubs that each have the maximum number of sensors. */
const installAll = ({ devices }: Cloud['store']) => {
  const { hub1, door1 } = devices;
  for (const { id, siteId } of Object.values(devices)) {
    if (siteId === hub1!.siteId) delete devices[id];
  }
  for (let number = 1; number <= HUBS; number++) {
    const id = `hub${number}`;
    devices[id] = { ...hub1!, id, name: `ハブ${number}` };
  }
  for (let number = 1; number <= SENSORS; number++) {
    const id = `door${number}`;
    const parentId = `hub${Math.ceil((number * HUBS) / SENSORS)}`;
    devices[id] = { ...door1!, id, parentId, name: `センサー${number}` };
  }
};

/** Adds a card that opens a screen to which no other card leads. */
const addDoor = ({ home }: Cloud['store'], title: string, route: string) =>
  home[SITE]!.advertisement.push({
    id: route,
    title,
    contents: { card: { title, image: { uri: '' }, buttons: [] }, actionDisplayId: route },
  });

/** Gives the member a spending goal, 400 more challenges, 200 messages, and many devices. */
export const fill = ({ store }: Cloud) => {
  installAll(store);
  addDoor(store, 'リモコンの登録', 'RemoconSignIn');
  addDoor(store, 'お店のコード', 'Coupon_CannnotReadQRCode');
  for (const link of Object.values(store.links)) {
    // Without a goal, a dialog covers the page of details.
    if (link.serviceId === 'enertalk') {
      link.option = { goalSetting: { main: { type: 'charge', goal: 9000 } } };
    }
  }
  // Offers the campaign to this home, without its popup, which would cover all screens.
  const [offer] = store.appState.campaignHistory;
  Object.assign(offer!, { targetContracts: ['1:1'], popupImg: '' });
  const sub = subOf('hanako');
  const demands = store.demands[sub]!;
  const past = demands.find(({ drDemandId }) => drDemandId === 'shift-finished')!;
  for (let index = 0; index < 400; index++) {
    const start = past.start - index * HOUR;
    demands.push({ ...past, drDemandId: `many${index}`, start, end: start + HOUR });
  }
  const [first] = store.messages[sub]!;
  store.messages[sub] = Array.from({ length: MESSAGES }, (_, index) => ({
    ...first!,
    id: `many${index}`,
    type: 'plain',
    title: `お知らせ${index}`,
    displayedAt: first!.displayedAt - index * HOUR,
    content: { message: '今日のお知らせです。' },
  }));
};
