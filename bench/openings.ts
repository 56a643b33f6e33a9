import type { Page } from '@playwright/test';

import type { Cloud } from '../cloud';
import { subOf } from '../cloud/resources/users/members';
import { withPhone, type Place, type Sign } from './browser';
import { openHome, openMenu, rememberHome } from './household';
import { press } from './times';

interface Opening {
  name: string;
  /** What is pressed on the home, and what shows that the screen stands. */
  pressed: Sign;
  to: Sign;
  /** A whole card, which waits for a second tap first. */
  isCard?: true;
  /** Leads from the home to where it is pressed. */
  prepare?: Parameters<typeof press>[4];
}

/** Screens that show at once what the phone remembers, and one that asks first. */
const openings: Opening[] = [
  {
    name: "an offer's card pressed → its page, asked for anew, stands",
    pressed: { selector: '[role=button]:has([alt="太陽光パネルの見学会"])', text: '' },
    isCard: true,
    to: { selector: '[role=heading]', text: '^太陽光パネルの見学会$' },
  },
  {
    name: "the electricity's details pressed → the month's chart stands",
    pressed: { selector: '[aria-label="今月の電気料金 詳細"]', text: '' },
    to: { selector: '[role=button][aria-label*="日 "][aria-label$="Wh"]', text: '' },
  },
  {
    name: "the devices' card pressed → the list of 4 hubs with 16 sensors stands",
    pressed: { selector: '[role=button]', text: '^機器の一覧$' },
    isCard: true,
    to: { selector: '[aria-label="センサー16 設定"]', text: '' },
  },
  {
    name: "the bath's details pressed → the stored state stands",
    pressed: { selector: '[aria-label="おふろ 詳細"]', text: '' },
    to: { selector: 'div', text: '^41$' },
  },
  {
    name: 'the tab of challenges pressed → a stored month of 400 stands',
    pressed: { selector: '[role=tab]', text: '^チャレンジ$' },
    to: { selector: 'div', text: '^12月24日\\(木\\)19:00~20:00$' },
  },
  {
    name: 'the tab of messages pressed → 200 stored ones stand',
    pressed: { selector: '[role=tab]', text: '^メッセージ$' },
    to: { selector: '[role=heading]', text: '^お知らせ0$' },
  },
  {
    name: "a remote's card pressed → its pad stands",
    pressed: { selector: '[aria-label="リビングのエアコン リモコン"]', text: '' },
    to: { selector: '[aria-label="設定温度 上げる"]', text: '' },
  },
  {
    name: "the menu's last row pressed → the profile stands",
    pressed: { selector: '[role=button]', text: '^はなこの家' },
    to: { selector: '[role=combobox]', text: '^女性$' },
    prepare: openMenu,
  },
];

const HOUR = 3600;
const MESSAGES = 200;
const HUBS = 4;
const SENSORS = 16;

/** As many hubs as a home may have, each with all the sensors that it carries. */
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

/** A member with a goal, a busy month, a full letterbox and every device that fits. */
const fill = ({ store }: Cloud) => {
  installAll(store);
  for (const link of Object.values(store.links)) {
    // Without a goal a question covers the details.
    if (link.serviceId === 'enertalk') {
      link.option = { goalSetting: { main: { type: 'charge', goal: 9000 } } };
    }
  }
  // An offer for this home; a popup would cover everything else.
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
    ...{ id: `many${index}`, type: 'plain', title: `お知らせ${index}` },
    displayedAt: first!.displayedAt - index * HOUR,
    content: { message: '今日のお知らせです。' },
  }));
};

/** Remotes have cards as soon as the member has an account at the maker of their controllers. */
const signInAtMaker = async (page: Page) => {
  await page.evaluate(() => lumadexBench.app.navigate('RemoconSignIn'));
  await page.getByLabel('家電リモコンのメールアドレス').fill('hanako@mail.corvane.example');
  await page.getByLabel('パスワード').fill('hanako');
  await page.getByRole('button', { name: 'ログイン' }).click();
  await page.getByRole('button', { name: 'ホームへ' }).click();
};

/** The phone after somebody has read everything. */
const rememberAll = async (place: Place) =>
  withPhone({ ...place, memory: await rememberHome(place) }, async (page) => {
    await openHome(page);
    await signInAtMaker(page);
    await page.getByRole('button', { name: 'おふろ 詳細' }).click();
    await page.getByText('41', { exact: true }).waitFor();
    await page.getByRole('button', { name: '戻る' }).click();
    await page.waitForTimeout(500);
    await page.getByRole('button', { name: '今月の電気料金 詳細' }).click();
    await page
      .getByRole('button', { name: /日 .*Wh$/ })
      .first()
      .waitFor();
    await page.getByRole('button', { name: '戻る' }).click();
    await page.waitForTimeout(500);
    await page.getByRole('tab', { name: 'チャレンジ' }).click();
    await page.waitForTimeout(2000);
    await page.getByRole('tab', { name: 'メッセージ' }).click();
    await page.mouse.move(180, 400);
    const last = page.getByText(`お知らせ${MESSAGES - 1}`);
    while (!(await last.isVisible())) {
      await page.mouse.wheel(0, 5000);
      await page.waitForTimeout(200);
    }
    await page.waitForTimeout(2000);
    return page.context().storageState();
  });

export const toOpenings = (place: Place, cards: Sign, secondTap: number) => {
  let full: Promise<Place> | undefined;
  const remember = async () => {
    fill(place.cloud);
    return { ...place, memory: await rememberAll(place) };
  };
  return openings.map(({ name, pressed, to, isCard, prepare }) => ({
    name,
    run: async () =>
      (await press(await (full ??= remember()), cards, pressed, to, prepare)) -
      (isCard ? secondTap : 0),
  }));
};
