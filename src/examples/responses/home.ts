import { GROUP, toExampleUrl, toPicture, toSeconds } from '../invented';

const button = { label: '詳しく見る' };

const toUploaded = (name: string, sky: string, hill: string) => ({
  uri: toPicture(sky, hill),
  name,
  size: 2048,
  loading: false,
});

interface Case {
  description: string;
  priority: number;
  contents: object;
  end?: string;
  title?: string;
  isPage?: boolean;
}

/** Creates an advertisement. Most titles are a space, as the card has its own or only a picture. */
const toAdvertisement = (
  { end = '2030-12-31T23:59:59+09:00', title = '　', isPage = false, ...rest }: Case,
  index: number,
) => ({
  start: toSeconds('2022-04-01T00:00+09:00'),
  end: toSeconds(end),
  createdAt: toSeconds('2022-03-01T00:00+09:00'),
  updatedAt: toSeconds('2022-03-01T00:00+09:00'),
  deletedAt: null,
  id: `ad00000${index + 1}`,
  groupId: GROUP,
  type: isPage ? 'page' : 'url',
  fixedContents: isPage,
  title,
  display: true,
  ...rest,
});

const cases: Case[] = [
  {
    description: '期間が終わった、画像だけのカード',
    priority: 1,
    end: '2022-04-30T23:59:59+09:00',
    contents: {
      card: { image: { uri: toPicture('#F6E7C8', '#B05600') }, title: '', buttons: null },
      actionUrl: toExampleUrl('ended'),
      actionUrlData: { target: 'browser' },
    },
  },
  {
    description: 'ブラウザーで開くカード',
    priority: 2,
    contents: {
      card: { image: { uri: toPicture('#CBE9F7', '#0B769C') } },
      actionUrl: toExampleUrl('browser'),
      actionUrlData: { target: 'browser' },
    },
  },
  {
    description: '認証つきのページをアプリの中で開くカード',
    priority: 3,
    contents: {
      card: {
        image: { uri: toPicture('#E3F1E4', '#1E7F56') },
        title: '会員だけのページ',
        buttons: [button],
      },
      actionUrl: toExampleUrl('members'),
      actionUrlData: {
        authorization: {
          type: 'Basic',
          credentials: { username: 'example', password: 'example' },
        },
      },
    },
  },
  {
    description: '資料を配るページ',
    priority: 4,
    title: '冬の電気の使い方',
    end: '2099-12-31T23:59:59+09:00',
    isPage: true,
    contents: {
      card: {
        image: { uri: toPicture('#F3F7F9', '#52BFE7') },
        title: '冬の電気の使い方',
        buttons: [button],
      },
      actionPage: [
        {
          body: '暖房と照明の上手な使い方をまとめました。',
          files: [
            {
              uri: toExampleUrl('guide.pdf'),
              name: '冬の電気の使い方.pdf',
              size: '',
              thumbnail: toPicture('#F3F7F9', '#52BFE7'),
            },
          ],
          display: true,
          subject: '資料',
          annotation: '効果は住まいによって違います。',
        },
      ],
    },
  },
  ...['電気のご相談', 'ガスのご相談'].map((title, index) => ({
    description: 'チャットを開くカード',
    priority: 6 + index,
    contents: {
      card: { image: toUploaded('chat.png', '#F3E3D3', '#7F6A00'), title, buttons: [button] },
      actionUrl: toExampleUrl(`chat/${index + 1}`),
    },
  })),
  {
    description: '題名のあるカード',
    priority: 8,
    contents: {
      card: {
        image: toUploaded('test.png', '#DDE5E9', '#66737A'),
        title: 'テスト',
        buttons: [button],
      },
      actionUrl: toExampleUrl('test'),
    },
  },
];

export const mockHome = {
  ruleStatus: [],
  device: [],
  advertisement: cases.map(toAdvertisement),
  timeline: { paypayGift: [], unreadCount: 0 },
  externalService: { tamsen_energy: [{ id: 2, kind: 'auth' }] },
  point: { totalPoint: 0, point: 0, paypayGift: 0, name: 'PayPayポイント' },
};
