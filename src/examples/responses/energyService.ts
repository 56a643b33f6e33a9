import { dateTime } from '@/translations';

import { SUPPLY_POINT, toExampleUrl, toCampaignImageKey, toSeconds, USER_ID } from '../invented';

const user = {
  userId: USER_ID,
  addrId: '000000000901',
  termsVer: 3,
  termsAgreedAt: 20240401,
  savingUsage: 12.34,
  allPoint: 4200,
  curPoint: 600,
  memberType: 1,
  createdAt: 20240401,
  updatedAt: 20250401,
};

export const mockEnergyServiceUser = {
  user,
  updateUserTerms: { ...user, addrId: '' },
  initialUser: {
    ...user,
    userId: '00000000-0000-4000-8000-000000000e02',
    savingUsage: 0.5,
    curPoint: 50,
  },
  updateAddInfo: {
    ...user,
    addrId: '',
    addInfo: {
      houseType: 1,
      comphomeNum: 2,
      comphomeFloor: 3,
      carType: 1,
      waterheaterType: 2,
      boilupType: 1,
      pvessType: 1,
    },
  },
};

/** The hour in which the examples were loaded. Challenges are before and after it. */
const hour = dateTime().startOf('hour');

const toChallenge = (drDemandId: string, pointMax: number, hours: number, more: object) => ({
  drDemandId,
  drId: drDemandId,
  userId: USER_ID,
  start: hour.add(hours, 'hour').unix(),
  end: hour.add(hours + 1, 'hour').unix(),
  accepted: 1,
  status: 0,
  pointMax,
  subsidyKind: '10',
  ...more,
});

const drId = 220422;
const elecContractId = '00009000031';

const first = {
  drDemandId: `${drId}_${elecContractId}`,
  drId,
  elecContractId,
  userId: USER_ID,
  locationId: SUPPLY_POINT,
  start: toSeconds('2022-04-22T20:00+09:00'),
  end: toSeconds('2022-04-22T21:00+09:00'),
  displayedAt: toSeconds('2022-04-22T18:00+09:00'),
  accepted: 0,
  status: 0,
  usage: null,
  point: null,
};

const display = { baseline: 1.24 };

export const mockDrDemands = {
  fetchDrDemands: {
    items: [
      {
        ...first,
        baseline: 0.42,
        pointMax: 1,
        pointPerKwh: 10,
        subsidyKind: '10',
        display: { baseline: 0.42 },
      },
      toChallenge('c0000002', 2, 3, { accepted: 0, baseline: 1.24 }),
      toChallenge('c0000003', 3, 2, {
        locationId: 'home',
        baseline: 1.24,
        pointPerKwh: 10,
        display,
      }),
      toChallenge('c0000004', 4, -2, { locationId: '', baseline: 1.24 }),
      toChallenge('c0000005', 5, -3, {
        status: 1,
        locationId: '',
        baseline: 1.24,
        usage: 0.74,
        point: 30,
        savingUsage: 0.5,
      }),
      toChallenge('c0000006', 6, -4, {
        status: 2,
        locationId: '',
        baseline: 1.24,
        usage: 1.54,
        point: 0,
        overUsage: 0.3,
        display,
      }),
      toChallenge('c0000007', 7, -5, { accepted: 0, status: 1, locationId: '', point: 0, display }),
      toChallenge('c0000008', 8, -3 * 24 - 2, { locationId: '', baseline: 1.24, display }),
    ],
    count: 1,
    nextToken: null,
  },
  acceptDrDemand: { ...first, accepted: 1, baseline: 0.16, pointMax: 4 },
};

const contract = {
  id: '0000900003',
  userId: USER_ID,
  locationId: SUPPLY_POINT,
  areaCode: '03',
  detail: '{}',
  drTarget: '1',
  comphomeNum: 2,
  comphomeFloor: 3,
  comphomePlan: '',
  createdAt: toSeconds('2024-04-01T00:00+09:00'),
  updatedAt: toSeconds('2025-04-01T00:00+09:00'),
};

export const mockElectricityContracts = {
  mockFetchElectricityContract: [
    {
      ...contract,
      serviceStart: toSeconds('2024-04-01T00:00+09:00'),
      serviceEnd: null,
      servicePost: '0000000',
      serviceTel: '00000000000',
    },
  ],
  mockElectricityContract: { ...contract, serviceStart: 20240401 },
};

const campaign = { id: 'cmp00001', title: '【見本】省エネ家電への買い替えを応援するキャンペーン' };

export const mockAppState = {
  fetchAppstate: {
    showForceUpdateDialog: false,
    setInit: {
      strTime: toSeconds('2025-04-01T09:00+09:00'),
      createdAt: toSeconds('2025-04-01T09:00+09:00'),
      appInitPoint: 100,
      homeSiteInfo: [],
      detail: {},
      appVersion: '1.0.0',
      appUpdateDetail: '・見本の改善点1\n・見本の改善点2',
      emissionFactor: '0.503',
      emissionFactorPositive: '0.503',
    },
    campaignHistory: [
      {
        ...campaign,
        type: '1',
        displayedAt: toSeconds('2025-04-01T09:00+09:00'),
        expiredAt: toSeconds('2025-04-19T23:59:59+09:00'),
        targetContracts: ['1:1', '1:2', '1:3', '1:4', '2:1', '2:2', '2:3', '2:4'],
        priority: 1,
        cardImg: toCampaignImageKey('lesson'),
        popupImg: toCampaignImageKey('lesson'),
        status: 'before',
      },
    ],
  },
};

const toQuestion = (type: string, question: string, items: string[], more: object = {}) => ({
  type,
  items,
  images: [],
  question,
  required: true,
  ...more,
});

const readState = {
  id: campaign.id,
  userId: USER_ID,
  popupReadAt: toSeconds('2025-04-02T10:00+09:00'),
  detailReadAt: toSeconds('2025-04-02T10:01+09:00'),
  campaignApply: { surveys: [{ answer: 'はい' }, { answer: '1年以内' }] },
  campaignAppliedAt: toSeconds('2025-04-02T10:05+09:00'),
};

export const mockCampaign = {
  mockFetchCampaignDetail: {
    title: '回答の確認',
    expiredAt: toSeconds('2025-04-19T23:59:59+09:00'),
    contents: {
      link: { url: toExampleUrl('campaign'), label: 'くわしい説明' },
      header: 'キャンペーン',
      message: `家電の買い替えでポイントがもらえます。\n対象の製品は[一覧](${toExampleUrl('campaign/products')})にあります。`,
      surveys: [
        toQuestion('radio', '買い替えの予定はありますか', ['はい', 'いいえ'], {
          images: [toCampaignImageKey('lesson')],
        }),
        toQuestion('elecContractId', 'ご契約を選んでください', ['契約1', '契約2']),
        toQuestion('checkbox', '気になる家電', ['冷蔵庫', 'エアコン', '照明']),
        toQuestion('text', 'ご意見', ['', ''], { required: false }),
      ],
      topImage: toCampaignImageKey('lesson'),
      bottomImage: toCampaignImageKey('panels'),
      buttonName: '応募する',
    },
    status: 'during',
    campaignHistoryByUser: null,
  },
  mockUpsertPopupReadAt: readState,
  mockUpsertDetailReadAt: readState,
  mockUpsertCampaignApply: readState,
};
