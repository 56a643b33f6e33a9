import type { Account } from '../store';

interface Seed {
  login: string;
  nickname: string;
  description: string;
  phone?: string;
}

// Made up, all of them.
const seeds: Seed[] = [
  { login: 'hanako', nickname: 'はなこ', description: '自宅と、共有された家が5つ' },
  { login: 'ichiro', nickname: 'いちろう', description: 'プロフィールがまだ' },
  {
    login: 'haruko',
    nickname: 'はるこ',
    description: '携帯電話番号の会員',
    phone: '+819012345678',
  },
  { login: 'jiro', nickname: 'じろう', description: '共有された家だけで、まだ設置されていない' },
  { login: 'eiko', nickname: 'えいこ', description: 'プロフィール画面が別の形' },
];

const toAccount = ({ login, nickname, phone }: Seed, index: number): Account => {
  const sub = `00000000-0000-4000-8000-00000000000${index + 1}`;
  return {
    sub,
    login,
    password: login,
    webViewId: `WV${login}0${index + 1}`,
    user: {
      sub,
      email: phone ? `prod.user${phone}@alias.corvane.example` : `${login}@mail.corvane.example`,
      email_verified: !phone,
      phone_number_verified: !!phone,
      ...(phone && { phone_number: phone }),
      nickname,
      customerId: `c000${index + 1}`,
      agreedTermsOfUse: null,
      groupIds: ['corvane_lumadex'],
      locationIds: [`location${index + 1}`],
      mobileInformations: [],
    },
  };
};

export const demoMembers = seeds.map(({ login, nickname, description }) => ({
  login,
  password: login,
  nickname,
  description,
}));

export const createAccounts = (): Record<string, Account> =>
  Object.fromEntries(seeds.map(toAccount).map((account) => [account.sub, account]));

export const subOf = (login: string) =>
  `00000000-0000-4000-8000-00000000000${seeds.findIndex((seed) => seed.login === login) + 1}`;
